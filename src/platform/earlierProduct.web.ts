/** The earlier product never ran in browsers. */
export const earlierProduct = null;
