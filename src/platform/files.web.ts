import { buildConfig } from './buildConfig';
import { bytesToBase64 } from './digests';
import type { FileContent } from './files';
import { saveFile } from './saveFile.web';

export type { FileContent };

/** The browser's cache storage serves as the app's cache folder. */
const open = (): Promise<Cache> => caches.open(`files-${buildConfig.EDITION}`);
const address = (path: string): string => `${location.origin}/files/${encodeURI(path)}`;

async function keysUnder(cache: Cache, path: string): Promise<string[]> {
  const start = address(`${path}/`);
  return (await cache.keys()).map(({ url }) => url).filter((url) => url.startsWith(start));
}

function toBlob(content: FileContent, type?: string): Blob {
  if ('text' in content) return new Blob([content.text], { type: type ?? 'text/plain' });
  return new Blob([Uint8Array.from(atob(content.base64), (char) => char.charCodeAt(0))], { type });
}

async function read(path: string): Promise<Blob> {
  const stored = await (await open()).match(address(path));
  if (!stored) throw new Error(`There is no file ${path}.`);
  return stored.blob();
}

export async function listFiles(path: string): Promise<string[]> {
  const urls = await keysUnder(await open(), path);
  return urls.map((url) => decodeURI(url.slice(address(`${path}/`).length)));
}

export async function writeFile(path: string, content: FileContent): Promise<void> {
  await (await open()).put(address(path), new Response(toBlob(content)));
}

/** The file's address for a multipart upload. */
export const fileAddress = async (path: string): Promise<string> => URL.createObjectURL(await read(path));

export async function removeFile(path: string): Promise<void> {
  await (await open()).delete(address(path));
}

export async function removeFolder(path: string): Promise<void> {
  const cache = await open();
  await Promise.all((await keysUnder(cache, path)).map((url) => cache.delete(url)));
}

/** Shows the file in a new tab, or downloads it if the browser blocks new tabs. */
export async function openFile(path: string, mimeType: string): Promise<void> {
  const content = new Blob([await read(path)], { type: mimeType });
  const opened = window.open(URL.createObjectURL(content), '_blank');
  if (!opened) saveFile(content, path.split('/').pop() ?? path);
}

export async function saveToDownloads(name: string, base64: string, mimeType: string): Promise<void> {
  saveFile(toBlob({ base64 }, mimeType), name);
}

export async function readInPieces(
  uri: string,
  onPiece: (base64: string) => void,
  size = 4095,
): Promise<void> {
  const content = await (await fetch(uri)).blob();
  for (let start = 0; start < content.size; start += size) {
    onPiece(bytesToBase64(new Uint8Array(await content.slice(start, start + size).arrayBuffer())));
  }
}
