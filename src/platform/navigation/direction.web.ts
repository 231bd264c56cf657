import { useSyncExternalStore } from 'react';

/** Reads the page's own direction, which `forceRTL` sets. */
export const isRTL = (): boolean => document.documentElement.dir === 'rtl';

function subscribe(onChange: () => void): () => void {
  const observer = new MutationObserver(onChange);
  observer.observe(document.documentElement, { attributeFilter: ['dir'] });
  return () => observer.disconnect();
}

export const useDirection = (): 'rtl' | 'ltr' => (useSyncExternalStore(subscribe, isRTL) ? 'rtl' : 'ltr');
