import { storage } from '#/platform/storage';

/** Menu entries that get a "new" badge. To remove a badge, change the value so that it differs from the key. */
export const NewFeatureBadgeKeys = {
  ISSUE_CARD_MENU: 'ISSUE_CARD_MENU',
  CARD_TO_CARD_TRANSFER: 'CARD_TO_CARD_TRANSFER_off',
  AUTO_TRANSFER: 'AUTO_TRANSFER_off',
} as const;

const STARTS_WITH_BADGE = 3;

/** Marks new menu entries during the first starts of the app. */
export class NewFeaturesBadge {
  readonly newKeys = new Set<string>();

  async init(): Promise<void> {
    const names = Object.keys(NewFeatureBadgeKeys);
    const counts = await storage.getMany(names).catch(() => []);
    const seen: [string, string][] = [];
    names.forEach((name, index) => {
      const count = parseInt(counts[index] || '0', 10);
      if (!(count < STARTS_WITH_BADGE)) return;
      this.newKeys.add(name);
      seen.push([name, String(count + 1)]);
    });
    // If the number of app starts can't be stored, the entries only keep their badge for one more start.
    if (seen.length) await storage.setMany(seen).catch(() => undefined);
  }
}
