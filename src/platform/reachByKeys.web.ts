const REACHED = ':is(a[href], button, input, textarea, select, [tabindex="0"]):not(:disabled)';

/**
 * Makes a long text focusable with Tab if nothing inside it is, so that the arrow keys can scroll it.
 * @param always makes a short text focusable too, so that Tab reaches it before any button.
 */
export function reachByKeys(scroller: { getScrollableNode(): unknown } | null, always = false): () => void {
  const node = scroller?.getScrollableNode();
  if (!(node instanceof HTMLElement)) return () => undefined;
  const observer = new ResizeObserver(() => {
    const isCutOff = node.scrollHeight > node.clientHeight || node.scrollWidth > node.clientWidth;
    if (always || (isCutOff && !node.querySelector(REACHED))) node.tabIndex = 0;
    else node.removeAttribute('tabindex');
  });
  observer.observe(node);
  if (node.firstElementChild) observer.observe(node.firstElementChild);
  return () => observer.disconnect();
}
