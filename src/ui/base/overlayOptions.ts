import type { ScreenOptions } from '#/platform/navigation';
import { Colors } from '#/theme/Colors';

/**
 * The status bar, navigation bar and touch behaviour for each type of overlay. The screen below stays visible under all
 * of them.
 */
export const OverlayOptions = {
  notice: (): ScreenOptions => ({
    passThrough: true,
    staysAbove: true,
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
