import type { ReactNode } from 'react';

/** Browsers have a back gesture of their own. */
export const SwipeBack = ({ children }: { children: ReactNode }): ReactNode => children;
