import { Platform } from 'react-native';
import { i18n } from '#/i18n';
import {
  ConfirmButtons,
  CustomText,
  openSheet,
  Sheet,
  type SheetProps,
  showError,
  showSuccess,
} from '#/kit/ui';
import { DateUtils, StringUtils } from '#/kit/utils';
import { fileAddress, removeFolder, saveToDownloads, writeFile } from '#/platform/files';
import { PaperFolders } from '#/platform/paperFolders';
import { share } from '#/platform/share';
import type { PageFile } from '#/platform/WebPage';
import { mayStoreFiles } from '#/ui/sharing/mayStoreFiles';
import { askInTurn } from '#/ui/sheets/askInTurn';
import { cleanName } from '#/utils/text/cleanup';
import { cleanBase64, detectImageMimeType } from '#/utils/text/images';

const PICTURE = /^data:image\/[\w.+-]+;base64,/;

/** A name such as "photo_202635_973_receipt.png". */
function nameOf(base64: string): string {
  const now = DateUtils.now();
  const day = `${now.getFullYear()}${now.getMonth() + 1}${now.getDate()}`;
  const time = `${now.getHours()}${now.getMinutes()}${now.getSeconds()}`;
  return `photo_${day}_${time}_receipt.${detectImageMimeType(base64)}`;
}

/** Resolves to false if the customer cancels. */
async function shareContent(base64: string): Promise<boolean> {
  const path = `${PaperFolders.shared}/${nameOf(base64)}`;
  // The picture that was shared before is deleted only now: by this time the app that received it has read it.
  await removeFolder(PaperFolders.shared).catch(() => undefined);
  await writeFile(path, { base64: cleanBase64(base64) });
  const outcome = await share({
    url: await fileAddress(path),
    mimeType: `image/${detectImageMimeType(base64)}`,
  });
  return outcome === 'shared';
}

/**
 * Shares a picture whose data a web page has sent in its message. Addresses are refused, since they could lead to the
 * customer's own files.
 */
export async function sharePicture(base64: string): Promise<boolean> {
  if (!PICTURE.test(base64)) throw new TypeError('This is no picture.');
  return shareContent(base64);
}

/** Saves something, and tells the customer if that fails. */
async function store(save: () => Promise<void>): Promise<boolean> {
  if (!(await mayStoreFiles())) {
    showError(i18n.messages.needReadWriteAccessForPDF);
    return false;
  }
  try {
    await save();
    return true;
  } catch {
    showError(i18n.general.error, i18n.bpms.downloadFileError);
    return false;
  }
}

/** Saves a picture in the public downloads. On iPhones the customer chooses the place. */
export async function savePicture(base64: string): Promise<boolean> {
  if (!cleanBase64(base64)) throw new TypeError('This is no picture.');
  if (Platform.OS === 'ios') return shareContent(base64);
  return store(async () => {
    await saveToDownloads(nameOf(base64), cleanBase64(base64), `image/${detectImageMimeType(base64)}`);
    showSuccess(i18n.bpms.downloadFileSuccessfully);
  });
}

const FileQuestion = ({
  sheet,
  page,
  name,
}: SheetProps<true> & { readonly page: string; readonly name: string }) => (
  <Sheet
    sheet={sheet}
    title={page}
    buttons={<ConfirmButtons sheet={sheet} binds={false} title={i18n.general.save} />}
  >
    <CustomText>{StringUtils.replacePlaceholders(i18n.messages.pageOffersFile, page, name)}</CustomText>
  </Sheet>
);

/**
 * Asks the customer whether to save a file that a web page offers, and saves it. Resolves to false if he refuses or
 * saving fails. The phone downloads the file and notifies him by itself.
 * @param leaving is aborted when the page is closed.
 */
export async function offerFile(
  page: string,
  { name, save }: PageFile,
  leaving: AbortSignal,
): Promise<boolean> {
  const question = { page, name: cleanName(name) };
  return (await askInTurn(() => openSheet(FileQuestion, question), leaving)) && store(save);
}
