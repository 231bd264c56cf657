import * as Contacts from 'expo-contacts/legacy';
import { readContacts } from './contacts';

jest.mock('expo-contacts/legacy', () => ({
  Fields: {},
  requestPermissionsAsync: async () => ({ granted: true }),
  getContactsAsync: jest.fn(),
}));

test('a name of three words keeps the one in the middle', async () => {
  const person = { firstName: 'علی', middleName: 'رضا', lastName: 'محمدی' } as Contacts.ExistingContact;
  jest.mocked(Contacts.getContactsAsync).mockResolvedValue({ data: [person] } as Contacts.ContactResponse);
  expect(await readContacts()).toMatchObject([{ givenName: 'علی رضا', familyName: 'محمدی' }]);
});
