export const PasteButton = () => null;
