const isWebAddress = (url: string): boolean => /^https?:/i.test(new URL(url, location.href).protocol);

/** Opens a web address in a new tab, and a phone number or mail address in its app. */
export async function openUrl(url: string): Promise<void> {
  if (isWebAddress(url)) window.open(url, '_blank', 'noopener');
  else if (/^(tel|mailto|sms):/i.test(url)) location.href = url;
  else throw new Error(`A browser cannot open ${url.split(':')[0]} addresses.`);
}

/**
 * Opens a web address that the app must first request from the bank. Browsers open windows only during the tap itself,
 * so call this in the tap and pass the address to the returned function later; null closes the window.
 */
export function openUrlLater(): (url: string | null) => void {
  const opened = window.open('', '_blank');
  if (opened) opened.opener = null;
  return (url) => {
    if (url && isWebAddress(url) && opened) opened.location.replace(url);
    else opened?.close();
  };
}
