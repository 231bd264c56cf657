import { i18n } from '#/i18n';
import { share } from '#/platform/share';
import { showSuccess } from '../overlays/notices';

/** Hands a text to another app. Browsers without a share sheet copy it, which nobody would see. */
export async function shareText(message = '', title?: string): Promise<void> {
  if ((await share({ message, title })) === 'copied') showSuccess('', i18n.messages.copied);
}
