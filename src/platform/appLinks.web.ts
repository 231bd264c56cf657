/** A link always opens a page of its own in the browser, so a running page never receives one. */
export const onAppLink = (): (() => void) => () => undefined;

export const takeFirstLink = async (): Promise<undefined> => undefined;

export const awaitFirstLink = (): void => undefined;
