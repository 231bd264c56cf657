import * as Clipboard from 'expo-clipboard';
import { Platform } from 'react-native';

/**
 * The text on the clipboard. Empty if there is none or it can't be read, and always on iPhones: they would ask the
 * customer each time, so `PasteButton` reads it there.
 */
export const readClipboard = async (): Promise<string> =>
  Platform.OS === 'ios' ? '' : Clipboard.getStringAsync().catch(() => '');

export const writeClipboard = async (text: string): Promise<void> => {
  await Clipboard.setStringAsync(text);
};
