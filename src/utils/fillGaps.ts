import { isEmpty } from './text/cleanup';

/** Completes the bank's answer: fields that it leaves out are taken from the request. */
export function fillGaps<Answer extends object>(answer: Answer, asked: Partial<Answer>): Answer {
  const told = Object.entries(answer).filter(([, value]) => !isEmpty(value));
  return { ...asked, ...Object.fromEntries(told) } as Answer;
}
