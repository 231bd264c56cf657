import { PaperFolders } from '#/platform/paperFolders';

/** A file that the bank sends with a form. */
export interface ServerFile {
  /** Without its extension. */
  readonly fileName?: string;
  /** The extension. */
  readonly fileType?: string;
  /** The content in Base64; empty when there is none. */
  readonly values?: string;
}

const VIEWERS: Readonly<Record<string, string>> = {
  pdf: 'application/pdf',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/jpeg',
};

export const viewerType = ({ fileType = '' }: ServerFile): string => VIEWERS[fileType] ?? '*/*';

/** Always right in the folder for such files, whatever folders the name speaks of. */
export function serverFilePath({ fileName = '', fileType = '' }: ServerFile): string {
  const name = `${fileName}.${fileType}`.split(/[/\\]/).pop() ?? '';
  return `${PaperFolders.ofForms}/${/^\.*$/.test(name) ? 'file' : name}`;
}
