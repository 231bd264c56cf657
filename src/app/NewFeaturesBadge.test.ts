import { storage } from '#/platform/storage';
import { NewFeaturesBadge } from './NewFeaturesBadge';

test('a menu entry counts as new for three starts of the app', async () => {
  const marked = [];
  for (let start = 1; start <= 4; start++) {
    const badge = new NewFeaturesBadge();
    await badge.init();
    marked.push(badge.newKeys.has('ISSUE_CARD_MENU'));
  }
  expect(marked).toEqual([true, true, true, false]);
  expect(await storage.get('ISSUE_CARD_MENU')).toBe('3');
});

test('if the stored number of app starts can’t be read, no menu entry is marked as new and the stored value stays as it is', async () => {
  await storage.set('ISSUE_CARD_MENU', 'many');
  const badge = new NewFeaturesBadge();
  await badge.init();
  expect(badge.newKeys.has('ISSUE_CARD_MENU')).toBe(false);
  expect(await storage.get('ISSUE_CARD_MENU')).toBe('many');
});
