/** The browser's requests to the bank neither send nor store its cookies: there is nothing to clear. */
export const clearCookies = async (): Promise<void> => undefined;
