import { i18n } from '#/i18n';
import type { AssistantResponse, Candidate } from '#/network/services/everydayServices';

/** What the customer has said or written. */
export type Command = { readonly base64Voice: string } | { readonly text: string };

const KNOWN: readonly unknown[] = ['TRANSFER', 'INVOICE', 'BALANCE'];

export const isUnderstood = (response?: { readonly commandType?: unknown }): response is AssistantResponse =>
  KNOWN.includes(response?.commandType);

/** Why a command can't be carried out as it was given. */
export function findGap({ commandType, amount, destinations = [] }: AssistantResponse): string | undefined {
  if (commandType !== 'TRANSFER') return undefined;
  const { amountNotDetect, noDestinationAvailable } = i18n.assistant.error;
  if (!amount) return amountNotDetect;
  return destinations.length ? undefined : noDestinationAvailable;
}

/** The bank knows no name by which the customer could tell whether it is the right one. */
export const isNameless = ({ title, value }: Candidate): boolean => title === value;

/** The likeliest first. */
export const sortCandidates = (candidates: readonly Candidate[] = []): Candidate[] =>
  [...candidates].reverse().sort((one, other) => other.similarity - one.similarity);
