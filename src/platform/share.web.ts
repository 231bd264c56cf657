import { writeClipboard } from './clipboard';
import { base64ToBytes } from './digests';
import { saveFile } from './saveFile.web';
import type { ShareOutcome, ShareRequest } from './share';

export type { ShareOutcome, ShareRequest };

/** Reads the file. Data addresses are decoded here, since the page's security policy forbids `fetch` for them. */
async function read(url: string): Promise<Blob> {
  const [, type, base64] = /^data:([^;,]+);base64,(.+)$/s.exec(url) ?? [];
  return base64 ? new Blob([base64ToBytes(base64)], { type }) : (await fetch(url)).blob();
}

async function toFile(url: string, title: string, mimeType?: string): Promise<File> {
  const blob = await read(url);
  const type = mimeType ?? blob.type;
  return new File([blob], `${title}.${type.split('/')[1] ?? 'bin'}`, { type });
}

/** Opens the browser's share sheet. If there is none, a text is copied to the clipboard and a file is downloaded. */
export async function share({ title, message, url, mimeType }: ShareRequest): Promise<ShareOutcome> {
  const files = url ? [await toFile(url, title ?? 'share', mimeType)] : undefined;
  const data: ShareData = { title, text: message, files };
  if (navigator.canShare?.(data)) {
    try {
      await navigator.share(data);
      return 'shared';
    } catch (error) {
      if (error instanceof DOMException && error.name === 'AbortError') return 'dismissed';
      throw error;
    }
  }
  if (files?.[0]) {
    saveFile(files[0], files[0].name);
    return 'shared';
  }
  await writeClipboard(message ?? '');
  return 'copied';
}
