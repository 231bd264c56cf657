import { System } from '#/app/System';

/** Counts the sheets and alerts on the screen, including those that are closing. */
export function increaseOverlayCount(): void {
  System.getInstance().overlayCount += 1;
}

export function decreaseOverlayCount(): void {
  const system = System.getInstance();
  system.overlayCount = Math.max(0, system.overlayCount - 1);
}
