/** Does nothing: phone builds contain the fonts. */
export function installFonts(): void {}

export const framedFaces = '';
