import assert from 'node:assert/strict';
import type { Customer } from './support';
import { setDevice } from './device';

/** One of the demo bank's customers, or of those who want to be. */
export interface Person {
  readonly username: string;
  readonly nationalCode: string;
  readonly cards: readonly { readonly pan: string; readonly expires: string }[];
  /** What became of his wish. */
  readonly request?: string;
}

export async function findPerson({ control }: Customer, username: string): Promise<Person> {
  const people = await control<Person[]>('people');
  const person = people.find((one) => one.username === username);
  assert.ok(person);
  return person;
}

/** As if its holder had enrolled before. */
export async function holdCertificate({ page }: Customer, { nationalCode }: Person): Promise<void> {
  const certificates = { NAMAD: { nationalCode, phoneNumber: '09121112233' } };
  await setDevice(page, { certificates });
}
