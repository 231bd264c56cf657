import { Linking } from 'react-native';

/** Opens a web address in the phone's browser, and a phone number, mail or settings address in its app. */
export const openUrl = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};

/**
 * Opens a web address that the app must first request from the bank. Browsers open windows only during the tap itself,
 * so call this in the tap and pass the address to the returned function later; null closes the window.
 */
export function openUrlLater(): (url: string | null) => void {
  return (url) => {
    if (url) void openUrl(url);
  };
}
