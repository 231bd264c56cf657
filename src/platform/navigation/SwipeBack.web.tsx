import type { ReactNode } from 'react';

/** Browsers have their own back gesture. */
export const SwipeBack = ({ children }: { children: ReactNode }): ReactNode => children;
