import { Constants } from '#/theme/Constants';

/** Closes every open sheet; each of them runs the callback once. */
export function closeModal(callback?: unknown): void {
  Constants.eventEmitter.emit('close-modal', callback);
}
