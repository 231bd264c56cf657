import type { Customer } from './support';

/** Waits until the bank has sent `count` SMS messages, and returns the code in the last one. */
export async function readCode(
  { page, control }: Pick<Customer, 'page' | 'control'>,
  count = 1,
): Promise<string> {
  for (;;) {
    const messages = await control<{ text: string }[]>('messages');
    if (messages.length >= count)
      return /(?:Code|کد امنیتی): (\d+)/.exec(messages.at(-1)?.text ?? '')?.[1] ?? '';
    await page.waitForTimeout(50);
  }
}
