/** The gallery of widgets, a page for development, exists only in browsers. */
export const openGallery: (() => Promise<void>) | undefined = undefined;
