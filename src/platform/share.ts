import { Share } from 'react-native';
import * as Sharing from 'expo-sharing';

export type ShareOutcome = 'shared' | 'dismissed';

export interface ShareRequest {
  readonly title?: string;
  readonly message?: string;
  /** Address of a file, such as a captured view. */
  readonly url?: string;
  readonly mimeType?: string;
}

/** Opens the system's share sheet. A dismissed sheet is no failure. */
export async function share({ title, message, url, mimeType }: ShareRequest): Promise<ShareOutcome> {
  if (url) {
    await Sharing.shareAsync(url, { dialogTitle: title, mimeType });
    return 'shared';
  }
  const { action } = await Share.share({ title, message: message ?? '' }, { dialogTitle: title });
  return action === Share.dismissedAction ? 'dismissed' : 'shared';
}
