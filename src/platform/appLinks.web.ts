/** A page is never brought back by a link: that would be another page. */
export const onAppLink = (): (() => void) => () => undefined;

export const takeFirstLink = async (): Promise<undefined> => undefined;

export const awaitFirstLink = (): void => undefined;
