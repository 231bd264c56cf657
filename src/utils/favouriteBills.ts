import { AppConstants } from '#/app/AppConstants';
import { storage } from '#/platform/storage';

/** A bill that the customer keeps on the device, to pay it again without logging in. */
export interface FavouriteBillItem {
  readonly billId: string;
  readonly title: string;
  readonly type: string;
}

const KEY = AppConstants.ASYNC_STORAGE_KEYS.FAVORITE_BILL_ITEMS;

const write = (items: readonly FavouriteBillItem[]): Promise<void> => storage.set(KEY, JSON.stringify(items));

export async function readFavouriteBills(): Promise<readonly FavouriteBillItem[]> {
  const text = await storage.get(KEY);
  return text ? ((JSON.parse(text) as FavouriteBillItem[] | null) ?? []) : [];
}

export async function removeFavouriteBill(billId: string): Promise<void> {
  const items = await readFavouriteBills();
  await write(items.filter((item) => item.billId !== billId));
}

/** A bill that is there already gets the new title. */
export async function saveFavouriteBill(bill: FavouriteBillItem): Promise<void> {
  const items = await readFavouriteBills();
  await write([...items.filter(({ billId }) => billId !== bill.billId), bill]);
}
