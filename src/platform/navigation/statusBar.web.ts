import type { StatusBarOptions } from './types';

/** Browsers on phones colour their own bars like the page. */
export function showStatusBar({ backgroundColor }: StatusBarOptions = {}): void {
  if (!backgroundColor) return;
  const element =
    document.querySelector<HTMLMetaElement>('meta[name="theme-color"]') ??
    document.head.appendChild(Object.assign(document.createElement('meta'), { name: 'theme-color' }));
  element.content = backgroundColor;
}
