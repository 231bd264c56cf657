/** Browsers never had the earlier product. */
export const earlierProduct = null;
