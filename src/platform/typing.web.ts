/** Whether the customer is typing. A sheet that opened now would take his next keys. */
export const isTyping = (): boolean =>
  document.activeElement?.matches('input:not([readonly], [type=checkbox]), textarea') === true;
