import { isEmpty } from './text/cleanup';

/** What the bank's answer leaves out is as it was asked for. */
export function fillGaps<Answer extends object>(answer: Answer, asked: Partial<Answer>): Answer {
  const told = Object.entries(answer).filter(([, value]) => !isEmpty(value));
  return { ...asked, ...Object.fromEntries(told) } as Answer;
}
