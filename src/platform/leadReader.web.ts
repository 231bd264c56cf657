/** Does nothing: in browsers pages and sheets take the focus themselves when they open. */
export const leadReader = (_text: unknown): void => undefined;

/**
 * Focuses an element that can't be pressed, such as a title: screen readers read it out, and the next Tab starts there.
 */
export function focusText(element: HTMLElement): void {
  // Elements that Tab can reach keep their focus ring.
  if (element.tabIndex < 0) {
    element.tabIndex = -1;
    element.style.outline = 'none';
  }
  element.focus({ preventScroll: true });
}

/** Focuses the title of the next step, unless the customer is already typing in one of its fields. */
export function leadReaderOn(text: unknown): void {
  if (text && !document.activeElement?.matches('input, textarea')) focusText(text as HTMLElement);
}
