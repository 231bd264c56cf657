import { createContext } from 'react';

/** False on a tab behind: its screen stays drawn, in the same place as the one that is shown. */
export const CurrentContext = createContext(true);
