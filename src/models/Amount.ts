/** An amount as the bank sends and accepts it: a number, or a text with its digits. */
export type Amount = number | string;
