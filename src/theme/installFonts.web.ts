import { pageFonts } from './pageFonts';

const DIGITS = 'unicode-range:U+30-39';
const ALL_BUT_DIGITS = 'unicode-range:U+0-2F, U+3A-10FFFF';
const BOLD = 'font-weight:bold';

function face(family: string, file: string, display: 'swap' | 'block', use?: string): string {
  const only = use ? `;${use}` : '';
  return `@font-face{font-family:"${family}";src:url(${file}) format("woff2");font-display:${display}${only}}`;
}

/** The text fonts as CSS, for the app's own pages in an iframe, which don't inherit the fonts of the main page. */
export const framedFaces = [
  face('Vazir-Regular', pageFonts['Vazir-Regular'], 'swap'),
  face('Vazir-Regular', pageFonts['Vazir-Bold'], 'swap', BOLD),
].join('');

/**
 * Registers the fonts. The browser loads each when a text first needs it, and shows the text in another font meanwhile.
 */
export function installFonts(): void {
  const style = document.createElement('style');
  style.textContent = [
    face('Vazir-Regular', pageFonts['Vazir-Regular'], 'swap'),
    face('Vazir-Bold', pageFonts['Vazir-Bold'], 'swap'),
    face('Vazir-Regular-FD', pageFonts['Vazir-Regular-FD'], 'swap', DIGITS),
    face('Vazir-Regular-FD', pageFonts['Vazir-Regular'], 'swap', ALL_BUT_DIGITS),
    face('Vazir-Bold-FD', pageFonts['Vazir-Bold-FD'], 'swap', DIGITS),
    face('Vazir-Bold-FD', pageFonts['Vazir-Bold'], 'swap', ALL_BUT_DIGITS),
    // Without its font an icon would show as an empty box. "block" keeps it invisible until the font is loaded.
    face('Mivo-Icons', pageFonts['Mivo-Icons'], 'block'),
    face('Mivo-Icons-Light', pageFonts['Mivo-Icons-Light'], 'block'),
    face('Mivo-Menu-Icons', pageFonts['Mivo-Menu-Icons'], 'block'),
    face('Mivo-Menu-Icons-Light', pageFonts['Mivo-Menu-Icons-Light'], 'block'),
  ].join('');
  document.head.append(style);
}
