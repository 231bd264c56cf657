import type { ScreenOptions } from '#/platform/navigation';
import { Colors } from '#/theme/Colors';

/** How the navigation layer shows each overlay. The screen beneath stays visible under all of them. */
export const OverlayOptions = {
  notice: (): ScreenOptions => ({
    passThrough: true,
    statusBar: { style: 'dark' },
    navigationBar: { backgroundColor: Colors.panelBackgroundColor },
  }),
  modal: (): ScreenOptions => ({
    statusBar: { style: 'dark', drawBehind: false },
    navigationBar: { backgroundColor: Colors.screenBackgroundColor },
  }),
  alert: (): ScreenOptions => ({
    statusBar: { drawBehind: true },
    navigationBar: { backgroundColor: Colors.panelBackgroundColor },
  }),
  loading: (): ScreenOptions => ({
    statusBar: { style: 'dark', drawBehind: true },
    navigationBar: { backgroundColor: Colors.panelBackgroundColor },
  }),
};
