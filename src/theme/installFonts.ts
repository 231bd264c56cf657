/** Phones carry the faces in the app itself. */
export function installFonts(): void {}

export const framedFaces = '';
