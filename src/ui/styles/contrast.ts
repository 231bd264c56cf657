import { veil } from './veil';

/** The lowest contrast at which everybody can read a text. */
export const READABLE = 4.5;

function luminance(color: string): number {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) => {
    const channel = parseInt(color.slice(at, at + 2), 16) / 255;
    return channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** Whether text in this colour ("#rrggbb") needs a dark background to be readable. */
export const isLight = (color: string): boolean => luminance(color) > 0.3;

/** The contrast between two colours, from 1 to 21. */
export function contrastOf(one: string, other: string): number {
  const [darker = 0, lighter = 0] = [luminance(one), luminance(other)].sort((a, b) => a - b);
  return (lighter + 0.05) / (darker + 0.05);
}

/** Darkens a background ("#rrggbb") just enough to make light text on it readable. */
export function behindLightText(background: string, text: string): string {
  for (let opacity = 0; opacity < 0.6; opacity += 0.04) {
    const color = veil(background, opacity);
    if (contrastOf(color, text) >= READABLE) return color;
  }
  return veil(background, 0.6);
}
