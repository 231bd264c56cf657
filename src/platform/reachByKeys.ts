/** Does nothing on phones, where long texts scroll without a focus. Browsers need it: see reachByKeys.web.ts. */
export const reachByKeys =
  (_scroller: { getScrollableNode(): unknown } | null, _always?: boolean): (() => void) =>
  () =>
    undefined;
