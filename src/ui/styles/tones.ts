import { ColorPalette, type Palette } from '#/theme/ColorPalette';
import { readThrough } from '#/theme/displaySetting';

/** Colours of labels, results and thin lines. All others are in `Colors`. */
export const Tones = readThrough(ColorPalette, {
  /** Less important texts: labels, hints, captions. */
  quiet: (palette: Palette) => `${palette.neutral.gray10}A8`,
  /** In the dark display the palette's reds are hard to read on the background of screens. */
  wrongText: ({ red }: Palette) => (red === ColorPalette.dark.red ? '#FF6F66' : red.shade),
  /** Texts about incoming money and completed operations. */
  rightText: ({ green }: Palette) => (green === ColorPalette.dark.green ? green.shade : '#1F7A37'),
  hairline: ({ neutral }: Palette) =>
    neutral === ColorPalette.dark.neutral ? neutral.gray40 : neutral.gray50,
});
