const FORMATS: readonly (readonly [start: string, format: string])[] = [
  ['/9j/', 'jpg'],
  ['iVBORw0KGgo', 'png'],
  ['R0lGOD', 'gif'],
  ['Qk', 'bmp'],
  ['SUkq', 'tiff'],
  ['UEsDB', 'zip'],
];
const DATA_URL = /^data:image\/(\w+);base64,/i;
const ICON_DATA = /^data:image\/(png|jpeg|jpg|gif|webp|bmp|x-icon);base64,/;
const ICON_URL = /^(https?:\/\/)?[\w-]+(\.[\w-]+)+[/#?]?.*$/;

export const detectImageFormatFromBase64 = (text: string): string =>
  FORMATS.find(([start]) => text.startsWith(start))?.[1] ?? 'unknown';

export const detectImageMimeType = (text: string): string =>
  DATA_URL.exec(text)?.[1] ?? detectImageFormatFromBase64(text);

export const cleanBase64 = (text: string): string => text.slice(text.indexOf(',') + 1);

/** How a menu icon is drawn: from its own data, from an address, or by name from the icon font. */
export function detectInputIconType(text: string): 'base64' | 'url' | 'name' {
  if (ICON_DATA.test(text)) return 'base64';
  return ICON_URL.test(text) ? 'url' : 'name';
}
