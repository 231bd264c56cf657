import type { CurrentScreen } from '#/app/CurrentScreen';
import { i18n } from '#/i18n';
import { storage } from '#/platform/storage';

interface Help {
  readonly message: string;
  /** One of `AppConstants.USER_HELP_KEYS`. */
  readonly key: string;
  readonly scope: Pick<CurrentScreen, 'showAlert'>;
  /** True if the customer has asked for the help himself. */
  readonly forceShow?: boolean;
}

export const UserHelpUtils = {
  /** Explains a screen to a customer who sees it for the first time. */
  async showHelpInAlert({ message, key, scope, forceShow = false }: Help): Promise<void> {
    if (!forceShow && (await storage.get(key))) return;
    scope.showAlert({
      title: i18n.general.help,
      message,
      cancelable: true,
      buttons: [{ text: i18n.general.understood, style: 'default' }],
    });
    if (!forceShow) await storage.set(key, '1');
  },
} as const;
