import { Exceptions } from '#/network/Exceptions';
import { ServiceCallError } from '#/network/ServiceCallError';
import { Services } from '#/network/Services';
import { ContactUtils } from '#/utils/contacts/ContactUtils';
import { describeContact, listContacts, removeNumber, saveContact, searchContacts } from './contactBook';

const contacts = (...names: string[]) =>
  listContacts(names.map((firstName, id) => ({ id: String(id), firstName, infoList: [] })));
const headingsOf = (...names: string[]) =>
  contacts(...names).map(({ heading, person }) => `${heading} ${person.firstName}`);

test('people stand under the letters of both alphabets, all others before them', () => {
  expect(headingsOf('Zahra', 'ali reza', 'هما', 'وحید', '3D Print', 'Ali', 'أحمد', 'آرش', 'احمد')).toEqual([
    ' أحمد',
    '3 3D Print',
    'A ali reza',
    'A Ali',
    'Z Zahra',
    'آ آرش',
    'ا احمد',
    'و وحید',
    'ه هما',
  ]);
});

test('Arabic keyboards write the same letters', () => {
  expect(headingsOf('يلدا', 'كاوه')).toEqual(['ک كاوه', 'ی يلدا']);
  expect(searchContacts(contacts('كيان'), 'کیا')).toHaveLength(1);
});

test.each([
  ['ali r', ['Ali']],
  ['(', ['Sara (work)']],
  ['', ['Ali', 'Sara (work)']],
  ['.', []],
])('"%s" finds %j', (text, found) => {
  const people = [
    { id: '1', firstName: 'Ali', lastName: 'Rezaei', infoList: [] },
    { id: '2', firstName: 'Sara (work)', infoList: [] },
  ];
  expect(searchContacts(listContacts(people), text).map(({ person }) => person.firstName)).toEqual(found);
});

test('a person without numbers is no removal, and is found by digits of every keyboard', () => {
  const sent = describeContact({ id: '7', firstName: 'واحد ۱۲', lastName: '' }, []);
  expect(JSON.parse(JSON.stringify(sent))).toEqual({ name: 'واحد 12', contactId: '7', contactInfos: [] });
});

test.each([
  ['written into the book again with a number just typed', saveContact, '8', ['7', undefined]],
  ['left out of it when a number is taken away', removeNumber, undefined, ['7']],
])('whoever was removed on another phone is %s', async (_, change, id, sentIds) => {
  const gone = new ServiceCallError({ data: { error: { key: Exceptions.EntityNotFoundException } } });
  const answer = { data: { SaveAndDeleteContact: { contactId: 8 } }, status: 200, headers: {} };
  const send = jest
    .spyOn(Services, 'saveAndDeleteContact')
    .mockReset()
    .mockRejectedValueOnce(gone)
    .mockResolvedValue(answer);
  jest.spyOn(ContactUtils, 'loadGroups').mockResolvedValue({});
  const person = describeContact({ id: '7', firstName: 'Ali' }, []);
  expect(await change(person)).toBe(id);
  expect(send.mock.calls.map(([{ contactId }]) => contactId)).toEqual(sentIds);
});
