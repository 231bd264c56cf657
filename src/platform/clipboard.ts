import * as Clipboard from 'expo-clipboard';

/** Text on the clipboard, or empty. A browser that refuses the read gives empty too. */
export const readClipboard = (): Promise<string> => Clipboard.getStringAsync();

export const writeClipboard = async (text: string): Promise<void> => {
  await Clipboard.setStringAsync(text);
};
