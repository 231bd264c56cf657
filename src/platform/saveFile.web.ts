/** Saves a file to the browser's downloads. */
export function saveFile(content: Blob, name: string): void {
  const address = URL.createObjectURL(content);
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  link.click();
  // The browser reads the address only after the click, so it must stay valid for a while.
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}
