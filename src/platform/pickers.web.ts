import { bytesToBase64 } from './digests';
import type { PickedDocument, PickedImage, PickFailure } from './pickers';

export type { PickedDocument, PickedImage, PickFailure };

export class PickError extends Error {
  constructor(readonly reason: PickFailure) {
    super(`The choice was ${reason}.`);
  }
}

function chooseFile(accept: string, camera = false): Promise<File> {
  return new Promise((resolve, reject) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    if (camera) input.capture = 'environment';
    input.style.display = 'none';
    const settle = (): void => {
      input.remove();
      const file = input.files?.[0];
      if (file) resolve(file);
      else reject(new PickError('cancelled'));
    };
    input.addEventListener('change', settle, { once: true });
    input.addEventListener('cancel', settle, { once: true });
    document.body.append(input);
    input.click();
  });
}

export async function pickDocument(types: readonly string[]): Promise<PickedDocument> {
  const file = await chooseFile(types.join(','));
  return { name: file.name, size: file.size, uri: URL.createObjectURL(file), type: file.type };
}

/** Browsers let the customer choose another photo at any time. */
export const isLoadingPhoto = (): boolean => false;

export async function pickImage(source: 'camera' | 'library'): Promise<PickedImage> {
  const file = await chooseFile('image/*', source === 'camera');
  const data = bytesToBase64(new Uint8Array(await file.arrayBuffer()));
  return { fileName: file.name, fileSize: file.size, type: file.type, data };
}
