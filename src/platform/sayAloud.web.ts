/** By then every reader has taken the words over. */
const HEARD = 2000;

let region: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

function findRegion(): HTMLElement {
  if (region) return region;
  region = document.createElement('div');
  region.ariaLive = 'polite';
  region.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  return document.body.appendChild(region);
}

/** See the phones' side. Words are said again only when they were gone in between. */
export function sayAloud(text: string): void {
  const place = findRegion();
  clearTimeout(timer);
  place.textContent = text;
  timer = setTimeout(() => (place.textContent = ''), HEARD);
}
