/** The bank gives amounts as numbers or as their digits, and takes both. */
export type Amount = number | string;
