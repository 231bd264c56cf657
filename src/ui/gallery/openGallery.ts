/** The gallery exists only in browsers. */
export const openGallery: (() => Promise<void>) | undefined = undefined;
