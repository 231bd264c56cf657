/**
 * Remembers the last answer, and computes a new one only when the arguments change. With thousands of records that
 * takes time.
 */
export function keepLast<Question extends readonly unknown[], Answer>(
  work: (...question: Question) => Answer,
): (...question: Question) => Answer {
  let last: { readonly question: Question; readonly answer: Answer } | undefined;
  return (...question) => {
    if (!last || question.some((part, place) => part !== last?.question[place])) {
      last = { question, answer: work(...question) };
    }
    return last.answer;
  };
}
