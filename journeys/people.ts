import assert from 'node:assert/strict';
import type { Customer } from './support';
import { setDevice } from './device';

/** A customer of the demo bank, or somebody who wants to become one. */
export interface Person {
  readonly username: string;
  readonly nationalCode: string;
  readonly cards: readonly { readonly pan: string; readonly expires: string }[];
  /** The status of the person's request to become a customer. */
  readonly request?: string;
}

export async function findPerson({ control }: Customer, username: string): Promise<Person> {
  const people = await control<Person[]>('people');
  const person = people.find((one) => one.username === username);
  assert.ok(person);
  return person;
}

/** Puts the person's certificate on the phone, as if he had enrolled before. */
export async function holdCertificate({ page }: Customer, { nationalCode }: Person): Promise<void> {
  const certificates = { NAMAD: { nationalCode, phoneNumber: '09121112233' } };
  await setDevice(page, { certificates });
}
