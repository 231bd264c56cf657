import { AppConstants } from '#/app/AppConstants';
import { md5 } from '#/platform/digests';
import { storage } from '#/platform/storage';
import { DateUtils } from '../dates/DateUtils';

const {
  BANK_NOTE_HASH_CODE: DIGEST,
  BANK_NOTE_HASH_CODE_DATE: DATE,
  BANK_NOTE_READ_UNREAD: STATUS,
} = AppConstants.ASYNC_STORAGE_KEYS;

/**
 * The bank's note is a message that the home screen shows to every customer. This stores the latest one that was shown
 * on this phone.
 */
export const knownNote = {
  /** Whether the customer has seen this message of the bank. If the storage can't say, it is shown once more. */
  is: async (note: string): Promise<boolean> => (await storage.get(DIGEST).catch(() => null)) === md5(note),

  keep: (note: string): Promise<void> =>
    storage.setMany([
      [DIGEST, md5(note)],
      [DATE, DateUtils.now().toString()],
      [STATUS, 'unread'],
    ]),

  markRead: (): Promise<void> => storage.set(STATUS, 'read'),

  readStatus: async (): Promise<string | undefined> => (await storage.get(STATUS)) ?? undefined,

  readDate: async (): Promise<string | undefined> => (await storage.get(DATE).catch(() => null)) ?? undefined,
};
