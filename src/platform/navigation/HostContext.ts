import { createContext } from 'react';

/** The id of the page or overlay in which something is drawn. */
export const HostContext = createContext<string | undefined>(undefined);
