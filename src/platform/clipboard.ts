import * as Clipboard from 'expo-clipboard';
import { Platform } from 'react-native';

/**
 * Text on the clipboard, or empty; also when it can't be read. iPhones would ask the customer at each look: there
 * `PasteButton` reads it.
 */
export const readClipboard = async (): Promise<string> =>
  Platform.OS === 'ios' ? '' : Clipboard.getStringAsync().catch(() => '');

export const writeClipboard = async (text: string): Promise<void> => {
  await Clipboard.setStringAsync(text);
};
