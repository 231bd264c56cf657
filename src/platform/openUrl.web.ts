const isWebAddress = (url: string): boolean => /^https?:/i.test(new URL(url, location.href).protocol);

/** Opens an address in a new tab, or a number or mail address in its app. */
export async function openUrl(url: string): Promise<void> {
  if (isWebAddress(url)) window.open(url, '_blank', 'noopener');
  else if (/^(tel|mailto|sms):/i.test(url)) location.href = url;
  else throw new Error(`A browser cannot open ${url.split(':')[0]} addresses.`);
}

/**
 * For an address that has to be fetched first. Browsers open windows only on the tap itself, so ask for the
 * window there and give it the address afterwards; null closes it.
 */
export function openUrlLater(): (url: string | null) => void {
  const opened = window.open('', '_blank');
  if (opened) opened.opener = null;
  return (url) => {
    if (url && isWebAddress(url) && opened) opened.location.replace(url);
    else opened?.close();
  };
}
