import { createContext } from 'react';

/** The ID of the page or overlay that contains a component. */
export const HostContext = createContext<string | undefined>(undefined);
