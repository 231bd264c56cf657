import { removeFolder } from '#/platform/files';
import { PaperFolders } from '#/platform/paperFolders';

/** Once nobody reads them any more: whoever has the phone next finds no statements and receipts on it. */
export const removePapers = () => Promise.allSettled(Object.values(PaperFolders).map(removeFolder));
