import type { i18n } from '#/i18n';

/** A way by which the bank tells of transactions. */
export interface MediaGroup {
  readonly mediaGroupId: string;
  readonly title: string;
  readonly mediaType: keyof typeof i18n.notificationCenter.mediaAddressTitle;
  readonly mediaAddress?: string;
  /** What it costs to join; nothing where the bank takes none. */
  readonly commission?: number;
  /** Unlimited otherwise. */
  readonly mediaExpireDate?: number;
}
