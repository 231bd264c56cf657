/** Customers' phones have no gallery. */
export const openGallery: (() => Promise<void>) | undefined = undefined;
