import { System } from '#/app/System';

/** Sheets and alerts on screen, those on their way out included. */
export function increaseOverlayCount(): void {
  System.getInstance().overlayCount += 1;
}

export function decreaseOverlayCount(): void {
  const system = System.getInstance();
  system.overlayCount = Math.max(0, system.overlayCount - 1);
}
