/** In browsers pages and sheets take the focus by themselves when they come up. */
export const leadReader = (_text: unknown): void => undefined;

/** Gives what can't be pressed the focus: readers say it, and the next Tab begins there. */
export function focusText(element: HTMLElement): void {
  // What Tab reaches anyway keeps its ring.
  if (element.tabIndex < 0) {
    element.tabIndex = -1;
    element.style.outline = 'none';
  }
  element.focus({ preventScroll: true });
}

/** Whoever types in the next step already stays in his field. */
export function leadReaderOn(text: unknown): void {
  if (text && !document.activeElement?.matches('input, textarea')) focusText(text as HTMLElement);
}
