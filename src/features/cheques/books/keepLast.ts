/** Works out an answer again only when the question is another one: thousands of records take their time. */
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
