import { ConnectedApp } from '../../../../../demo-bank/connectApp';
import { Apis } from '#/network/Apis';
import { findNote } from './sheetOrders';

const PLACE = { depositNumber: '131-100-7718204-1', bookNumber: '43021770013', serialNumber: '00030' };
const SHEET = { depositNumber: PLACE.depositNumber, sheetSerialNumber: PLACE.serialNumber, owner: '' };
const NOTE = { amount: '28500000', issueDate: '2099-03-21', description: 'قسط ۲' };

test('if the answer to saving a note about a cheque sheet got lost, the app finds out whether it was saved, even if only its day has changed', async () => {
  const app = await ConnectedApp.open();
  await app.logIn('demo');
  const later = { ...NOTE, issueDate: '2099-03-22' };
  const steps = [
    ['registerAmount', 'silent', NOTE, 'notDone'],
    ['registerAmount', 'executed', NOTE, 'done'],
    ['registerAmount', 'silent', later, 'notDone'],
    ['registerAmount', 'executed', later, 'done'],
    ['removeAmount', 'silent', undefined, 'notDone'],
    ['removeAmount', 'executed', undefined, 'done'],
  ] as const;
  const found = [];
  for (const [path, kind, note] of steps) {
    await app.control('fault', { path: `cheque/${path}`, kind, delay: 50 });
    const { registerChequeAmount, removeCheque } = Apis.cheque;
    await (note ? registerChequeAmount({ ...SHEET, ...note }) : removeCheque(SHEET)).carryOut();
    found.push((await findNote(PLACE, note))?.is);
  }
  await app.close();
  expect(found).toEqual(steps.map(([, , , outcome]) => outcome));
});
