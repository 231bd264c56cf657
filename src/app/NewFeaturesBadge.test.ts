import { storage } from '#/platform/storage';
import { NewFeaturesBadge } from './NewFeaturesBadge';

test('an entry counts as new for three starts', async () => {
  const marked = [];
  for (let start = 1; start <= 4; start++) {
    const badge = new NewFeaturesBadge();
    await badge.init();
    marked.push(badge.newKeys.has('ISSUE_CARD_MENU'));
  }
  expect(marked).toEqual([true, true, true, false]);
  expect(await storage.get('ISSUE_CARD_MENU')).toBe('3');
});

test('a count that is no number marks nothing and stays', async () => {
  await storage.set('ISSUE_CARD_MENU', 'many');
  const badge = new NewFeaturesBadge();
  await badge.init();
  expect(badge.newKeys.has('ISSUE_CARD_MENU')).toBe(false);
  expect(await storage.get('ISSUE_CARD_MENU')).toBe('many');
});
