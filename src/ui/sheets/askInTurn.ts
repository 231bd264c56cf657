import { openInTurn } from '../overlays/unasked';

interface Question {
  readonly answer: Promise<true | undefined>;
  dismiss(): void;
}

/** Closes the sheet as soon as nobody is there for its answer. */
export function closeWith<Sheet extends Pick<Question, 'dismiss'>>(
  sheet: Sheet,
  leaving?: AbortSignal,
): Sheet {
  if (leaving?.aborted) sheet.dismiss();
  leaving?.addEventListener('abort', () => sheet.dismiss());
  return sheet;
}

/** Whether the customer agrees to what a page wants, not he. @param leaving aborted once the page has gone. */
export async function askInTurn(open: () => Question, leaving: AbortSignal): Promise<boolean> {
  const sheet = await openInTurn(
    () => closeWith(open(), leaving),
    () => !leaving.aborted,
  );
  return (await sheet?.answer) === true && !leaving.aborted;
}
