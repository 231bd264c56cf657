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

/** "photo_202635_973_receipt.png" */
function nameOf(base64: string): string {
  const now = DateUtils.now();
  const day = `${now.getFullYear()}${now.getMonth() + 1}${now.getDate()}`;
  const time = `${now.getHours()}${now.getMinutes()}${now.getSeconds()}`;
  return `photo_${day}_${time}_receipt.${detectImageMimeType(base64)}`;
}

/** False when he thinks better of it. */
async function shareContent(base64: string): Promise<boolean> {
  const path = `${PaperFolders.shared}/${nameOf(base64)}`;
  // The app that got the last one has read it by now.
  await removeFolder(PaperFolders.shared).catch(() => undefined);
  await writeFile(path, { base64: cleanBase64(base64) });
  const outcome = await share({
    url: await fileAddress(path),
    mimeType: `image/${detectImageMimeType(base64)}`,
  });
  return outcome === 'shared';
}

/** Only a picture that came with the message: an address could be that of the customer's own file. */
export async function sharePicture(base64: string): Promise<boolean> {
  if (!PICTURE.test(base64)) throw new TypeError('This is no picture.');
  return shareContent(base64);
}

/** The customer hears how it went. */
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

/** Among the public downloads; iPhones let the customer choose the place. */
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

/** False when he doesn't want it. The phone fetches it, and tells by itself when it has it. @param leaving aborted once the page has gone. */
export async function offerFile(
  page: string,
  { name, save }: PageFile,
  leaving: AbortSignal,
): Promise<boolean> {
  const question = { page, name: cleanName(name) };
  return (await askInTurn(() => openSheet(FileQuestion, question), leaving)) && store(save);
}
