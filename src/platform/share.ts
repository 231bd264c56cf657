import { File } from 'expo-file-system';
import { Share } from 'react-native';
import { findNativeModule } from './nativeModule';

/** `copied`: a text that lies on the clipboard now, since a browser has no share sheet. */
export type ShareOutcome = 'shared' | 'dismissed' | 'copied';

export interface ShareRequest {
  readonly title?: string;
  readonly message?: string;
  /** Address of a file, such as a captured view. */
  readonly url?: string;
  readonly mimeType?: string;
}

/** Android's part of `modules/bank-phone`: a file with a text beside it. True when an app was chosen for them. */
interface FileShareModule {
  share(address: string, type: string, text: string | null, title: string | null): Promise<boolean>;
}

const files = findNativeModule<FileShareModule>('FileShareModule');

/** Opens the system's share sheet. A dismissed sheet is no failure. */
export async function share({ title, message, url, mimeType = '*/*' }: ShareRequest): Promise<ShareOutcome> {
  if (url && files) {
    const isShared = await files.share(new File(url).contentUri, mimeType, message ?? null, title ?? null);
    return isShared ? 'shared' : 'dismissed';
  }
  const content = url ? { title, message, url } : { title, message: message ?? '' };
  const { action } = await Share.share(content, { dialogTitle: title });
  return action === Share.dismissedAction ? 'dismissed' : 'shared';
}
