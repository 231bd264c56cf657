/** Nothing to clear: the browser neither sends nor stores cookies with requests to the bank. */
export const clearCookies = async (): Promise<void> => undefined;
