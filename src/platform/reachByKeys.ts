/** Phones scroll by fingers, and by keys whatever is in sight: what browsers need is in this file's twin. */
export const reachByKeys =
  (_scroller: { getScrollableNode(): unknown } | null, _always?: boolean): (() => void) =>
  () =>
    undefined;
