import * as Clipboard from 'expo-clipboard';

/** Text on the clipboard, or empty; also when it can't be read. */
export const readClipboard = (): Promise<string> => Clipboard.getStringAsync().catch(() => '');

export const writeClipboard = async (text: string): Promise<void> => {
  await Clipboard.setStringAsync(text);
};
