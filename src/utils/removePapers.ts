import { removeFolder } from '#/platform/files';
import { PaperFolders } from '#/platform/paperFolders';

/**
 * Deletes receipts, statements and documents from the phone, so that its next user doesn't find them. Only for when
 * nobody reads them any more.
 */
export const removePapers = () => Promise.allSettled(Object.values(PaperFolders).map(removeFolder));
