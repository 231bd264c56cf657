/** @jest-environment node */
import type { AddressInfo } from 'node:net';
import { createBank, listen } from './bank';
import { DAY } from './calendar';
import { TestClient } from './testClient';

const now = Date.UTC(2025, 9, 20, 8);

test('a statement is a PDF file of the lines that the customer chose', async () => {
  const bank = createBank({ now: () => now });
  const server = await listen(bank, 0);
  const app = new TestClient((server.address() as AddressInfo).port, bank.publicKeyBase64, true);
  await app.logIn('demo');
  const { data } = await app.post<{ depositList: { deposit: { depositNumber: string } }[] }>('deposit/list');
  const depositNumber = data.depositList[0]?.deposit.depositNumber;
  const open = async (filter: object) => {
    const answer = await app.post<{ result: string }>('deposit/transactions/pdf', {
      depositNumber,
      ...filter,
    });
    return Buffer.from(answer.data.result, 'base64').toString('latin1');
  };
  const dates = (file: string) => file.match(/\d{4}\/\d\d\/\d\d(?= \d\d:\d\d)/g) ?? [];

  const whole = await open({ calendar: 'jalali' });
  expect(dates(whole).length).toBeGreaterThan(100);
  expect(dates(whole)[0]).toMatch(/^1404\/07/);
  const month = await open({ fromDate: now - 30 * DAY, toDate: now, action: 'DEBIT' });
  expect(dates(month).length).toBeGreaterThan(0);
  expect(dates(month).at(-1)! >= '2025/09/20').toBe(true);

  // Readers find every object by its place.
  const table = Number(/startxref\n(\d+)/.exec(whole)?.[1]);
  const places = [...whole.slice(table).matchAll(/^(\d{10}) 00000 n/gm)].map(([, place]) => Number(place));
  expect(places.length).toBeGreaterThan(4);
  places.forEach((place, index) => expect(whole.startsWith(`${index + 1} 0 obj`, place)).toBe(true));

  server.closeAllConnections();
  server.close();
});
