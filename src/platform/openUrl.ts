import { Linking } from 'react-native';

/** Opens an address in the phone's browser, or a number, mail or settings address in its app. */
export const openUrl = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};

/**
 * For an address that has to be fetched first. Browsers open windows only on the tap itself, so ask for the
 * window there and give it the address afterwards; null closes it.
 */
export function openUrlLater(): (url: string | null) => void {
  return (url) => {
    if (url) void openUrl(url);
  };
}
