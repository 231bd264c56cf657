import { type Amount, GiftCard, type GiftCardImage } from '#/app/GiftCard';
import { i18n } from '#/i18n';
import { showError, showFailure } from '#/kit/ui';
import { Apis } from '#/network/Apis';
import { currencyCodeOf } from '#/utils/text/amounts';

/** What the bank sells; in memory as long as the app runs. */
const shop = GiftCard.getInstance();

/** Forms reckon with it, and choose the paying deposits by its currency. */
const readLimit = ({ amount = 0, currency }: Partial<Amount> = {}): Amount => ({
  amount: Number(amount),
  currency: currencyCodeOf(currency),
});

async function loadRules(): Promise<void> {
  const { data } = await Apis.giftCard.getConfig();
  const { minChargeAmount: min, maxChargeAmount: max } = data;
  shop.giftCardConfig = max && { ...data, minChargeAmount: readLimit(min), maxChargeAmount: readLimit(max) };
}

/** Only pictures that aren't held yet travel. */
export async function loadPictures(): Promise<readonly GiftCardImage[]> {
  const held = shop.giftCardImages ?? [];
  const availableImageIds = held.map(({ imageId }) => imageId);
  return (shop.giftCardImages = await Apis.giftCard.syncImages(held, { availableImageIds }));
}

const hasRules = (): boolean => Boolean(shop.giftCardConfig?.maxChargeAmount);
const hasPictures = (): boolean => Boolean(shop.giftCardImages?.length);

let update: Promise<unknown> | undefined;

/** Brings rules and pictures up to date; the pictures are large, so nobody asks for them twice at a time. */
export async function updateShop(): Promise<void> {
  update ??= Promise.all([loadRules(), loadPictures()]).finally(() => (update = undefined));
  await update;
}

/** Asks once more for what the last update didn't bring. */
export async function loadMissing(): Promise<void> {
  await update?.catch(() => undefined);
  if (!hasPictures()) await loadPictures();
  if (!hasRules()) await loadRules();
}

/** Whether a card can be designed now; otherwise the customer has read why not. */
export async function openShop(): Promise<boolean> {
  try {
    await loadMissing();
  } catch (error) {
    showFailure(error);
    return false;
  }
  if (!hasPictures()) showError(i18n.general.error, i18n.giftCard.getDataError);
  else if (!hasRules()) showError(i18n.general.error, i18n.messages.tryAgainLater);
  return hasPictures() && hasRules();
}
