import type { DeviceContact } from './contacts';
import { getDemoDevice } from './demoDevice';

export type { DeviceContact };

const PERMISSION = 'android.permission.READ_CONTACTS';

/** Browsers have no address book, so the demo device (`demoDevice.ts`) supplies a small one. */
export async function readContacts(): Promise<DeviceContact[]> {
  const { contacts, permissions } = getDemoDevice().state;
  if ((permissions[PERMISSION] ?? 'granted') !== 'granted') throw new Error('The contacts may not be read.');
  return contacts.map((contact) => ({ ...contact, thumbnailPath: '' }));
}
