import { PaperFolders } from '#/platform/paperFolders';

/** A file that the bank sends with a form. */
export interface ServerFile {
  /** Without the extension. */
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

/** The path for saving the file. Folders in the file's name are ignored, so it can't be written anywhere else. */
export function serverFilePath({ fileName = '', fileType = '' }: ServerFile): string {
  const name = `${fileName}.${fileType}`.split(/[/\\]/).pop() ?? '';
  return `${PaperFolders.ofForms}/${/^\.*$/.test(name) ? 'file' : name}`;
}
