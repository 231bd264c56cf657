/**
 * Style for the scrolled content of a page. It has no padding at the top, so that the content of all pages begins at
 * the same height.
 */
export const PageContent = { paddingHorizontal: 15, paddingBottom: 15 } as const;

/** Style for the rows of a list below tabs or tags. */
export const BelowTabs = { paddingTop: 15 } as const;
