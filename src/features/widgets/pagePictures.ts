import { Platform } from 'react-native';
import { i18n } from '#/i18n';
import { showError, showSuccess } from '#/kit/ui';
import { fileAddress, removeFolder, saveToDownloads, writeFile } from '#/platform/files';
import { PaperFolders } from '#/platform/paperFolders';
import { share } from '#/platform/share';
import { mayStoreFiles } from '#/ui/sharing/mayStoreFiles';
import { cleanBase64, detectImageMimeType } from '#/utils/text/images';

const PICTURE = /^data:image\/[\w.+-]+;base64,/;

/** "photo_202635_973_receipt.png" */
function nameOf(base64: string): string {
  const now = new Date();
  const day = `${now.getFullYear()}${now.getMonth() + 1}${now.getDate()}`;
  const time = `${now.getHours()}${now.getMinutes()}${now.getSeconds()}`;
  return `photo_${day}_${time}_receipt.${detectImageMimeType(base64)}`;
}

async function shareContent(base64: string): Promise<void> {
  const path = `${PaperFolders.shared}/${nameOf(base64)}`;
  // The app that got the last one has read it by now.
  await removeFolder(PaperFolders.shared).catch(() => undefined);
  await writeFile(path, { base64: cleanBase64(base64) });
  await share({ url: await fileAddress(path), mimeType: `image/${detectImageMimeType(base64)}` });
}

/** Only a picture that came with the message: an address could be that of the customer's own file. */
export async function sharePicture(base64: string): Promise<void> {
  if (PICTURE.test(base64)) await shareContent(base64);
}

/** Among the public downloads; iPhones let the customer choose the place. */
export async function savePicture(base64: string): Promise<void> {
  if (!cleanBase64(base64)) return;
  if (Platform.OS === 'ios') return shareContent(base64);
  if (!(await mayStoreFiles())) {
    showError(i18n.messages.needReadWriteAccessForPDF);
    return;
  }
  const { downloadFileSuccessfully, downloadFileError } = i18n.bpms;
  try {
    await saveToDownloads(nameOf(base64), cleanBase64(base64), `image/${detectImageMimeType(base64)}`);
    showSuccess(downloadFileSuccessfully);
  } catch {
    showError(i18n.general.error, downloadFileError);
  }
}
