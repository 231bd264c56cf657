/** The bank's earlier one-time-password app never ran in browsers, so there is no data of it to read. */
export const earlierProduct = null;
