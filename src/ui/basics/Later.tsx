import { type ReactNode, useDeferredValue } from 'react';

/**
 * Drawn right after what stands around it, in small pieces between which the app hears the customer. For what is
 * not seen at first, or leaves its place as it is.
 */
export const Later = ({ children }: { readonly children: ReactNode }): ReactNode =>
  useDeferredValue(true, false) && children;
