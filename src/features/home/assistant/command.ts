import { i18n } from '#/i18n';
import type { AssistantResponse, Candidate } from '#/network/services/everydayServices';

/** What the customer has said or written. */
export type Command = { readonly base64Voice: string } | { readonly text: string };

const KNOWN: readonly unknown[] = ['TRANSFER', 'INVOICE', 'BALANCE'];

export const isUnderstood = (response?: { readonly commandType?: unknown }): response is AssistantResponse =>
  KNOWN.includes(response?.commandType);

/** Why a transfer can't start: the amount or the destination is missing. `undefined` if nothing is. */
export function findGap({ commandType, amount, destinations = [] }: AssistantResponse): string | undefined {
  if (commandType !== 'TRANSFER') return undefined;
  const { amountNotDetect, noDestinationAvailable } = i18n.assistant.error;
  if (!amount) return amountNotDetect;
  return destinations.length ? undefined : noDestinationAvailable;
}

/** True if the bank sends no name for the account, so that the customer can't recognise it. */
export const isNameless = ({ title, value }: Candidate): boolean => title === value;

/** The most likely candidate first. */
export const sortCandidates = (candidates: readonly Candidate[] = []): Candidate[] =>
  [...candidates].reverse().sort((one, other) => other.similarity - one.similarity);
