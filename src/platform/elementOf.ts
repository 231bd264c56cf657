import type { Component } from 'react';

/** In a browser a mounted view is its element. */
export const elementOf = ({ current }: { readonly current: Component | null }): HTMLElement =>
  current as unknown as HTMLElement;
