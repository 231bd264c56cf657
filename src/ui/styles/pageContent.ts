/** For the scrolled content of a page: it begins right under the top bar, so that nothing jumps between pages. */
export const PageContent = { paddingHorizontal: 15, paddingBottom: 15 } as const;

/** For the rows of a list that stands under tabs or tags. */
export const BelowTabs = { paddingTop: 15 } as const;
