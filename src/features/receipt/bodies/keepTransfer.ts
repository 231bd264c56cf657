import { i18n } from '#/i18n';
import { openSheet, showFailure } from '#/kit/ui';
import { AppConstants, Services, StringUtils, TransferUtils } from '#/kit/utils';
import type { TransferReceiptInfo } from '#/models/ReceiptInfo';
import type { KnownFavouriteTransfer } from '#/models/Transfer';
import { isUnanswered } from '#/network/failures';
import { Images } from '#/theme/Images';
import { NamingSheet } from '#/ui/sheets/NamingSheet';

type Id = KnownFavouriteTransfer['id'];
type OnKept = (id: Id, title: string) => void;

const LONGEST_TITLE = 20;

async function loadFavourites(): Promise<readonly KnownFavouriteTransfer[]> {
  const { data } = await Services.getFavouriteTransfers({
    types: TransferUtils.getAllowableFavouriteTransfers(),
    order: AppConstants.TRANSFER.FAVOURITS.ORDER.LAST_USAGE_TIME,
  });
  return data.favorites ?? [];
}

/** Finds the saved transfer that has the same source, destination and amount as the transfer of this receipt. */
export async function findFavourite(
  { source, destination, amount }: TransferReceiptInfo,
  favourites?: readonly KnownFavouriteTransfer[],
): Promise<KnownFavouriteTransfer | undefined> {
  const id = TransferUtils.generateUniqueTransactionId(source, destination, amount);
  return (favourites ?? (await loadFavourites())).find(({ uniqueId }) => uniqueId === id);
}

async function save(receipt: TransferReceiptInfo, title: string, onKept: OnKept): Promise<boolean> {
  const { transferType, destinationOwnerFullName, ...transfer } = receipt;
  const request = {
    ...transfer,
    title: StringUtils.convertNumbersToEnglish(title),
    type: TransferUtils.convertLocalTransferTypeToServerTransfer(transferType),
    destinationName: destinationOwnerFullName,
  };
  try {
    const { data } = await Services.saveFavouriteTransfer(request);
    onKept(data.id, data.title);
    return true;
  } catch (error) {
    // Without an answer nobody knows whether the bank has saved the transfer. Another try might save it twice.
    const isInDoubt = isUnanswered(error);
    const kept = isInDoubt ? await findFavourite(receipt).catch(() => undefined) : undefined;
    if (kept) {
      onKept(kept.id, kept.title);
      return true;
    }
    showFailure(error);
    return false;
  }
}

/** Asks for a name and saves the transfer under it, so that the customer can repeat it. */
export function keepTransfer(receipt: TransferReceiptInfo, onKept: OnKept): void {
  const { favouriteTransfer, favouriteTransferDescription, enterFavouriteTransferName } = i18n.transfer;
  openSheet(NamingSheet, {
    title: favouriteTransfer,
    picture: Images.modalImages.transferAddToFavourites,
    description: favouriteTransferDescription,
    placeholder: enterFavouriteTransferName,
    maxLength: LONGEST_TITLE,
    required: true,
    onConfirm: (title) => save(receipt, title, onKept),
  });
}
