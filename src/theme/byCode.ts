export type ByCode<T> = T & { readonly [code: string]: T[keyof T] | undefined };

/** A group that is also looked up with codes of the server: a code it lacks gives nothing. */
export const byCode = <T extends object>(group: T): ByCode<T> => group as ByCode<T>;
