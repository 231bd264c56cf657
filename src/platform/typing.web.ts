/** Whether the customer is filling in a form: a sheet that covered it now would take his next keys. */
export const isTyping = (): boolean =>
  document.activeElement?.matches('input:not([readonly]), textarea') === true;
