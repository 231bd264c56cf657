export type ByCode<T> = T & { readonly [code: string]: T[keyof T] | undefined };

/**
 * Lets a group of colours, icons or pictures be indexed with codes from the server. An unknown code returns undefined.
 */
export const byCode = <T extends object>(group: T): ByCode<T> => group as ByCode<T>;
