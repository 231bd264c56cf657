import { type ReactNode, useDeferredValue } from 'react';

/**
 * Renders its children with low priority, right after everything around them, so that the app can respond to touches
 * meanwhile. For content that is out of sight at first, or doesn't move anything when it appears.
 */
export const Later = ({ children }: { readonly children: ReactNode }): ReactNode =>
  useDeferredValue(true, false) && children;
