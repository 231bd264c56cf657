import { onBackPress } from './backButton';
import { onAppLaunched } from './launch';
import {
  dismissOverlay,
  isBehind,
  isBehindTab,
  isCovered,
  isOpen,
  mergeOptions,
  pop,
  popTo,
  popToRoot,
  push,
  setRoot,
  setStackRoot,
  showOverlay,
  updateProps,
} from './operations';
import { isRegistered, loadScreen, register } from './registry';
import { onAppear, openPages, removalOf, update } from './store';
import { tabBarHeight } from './tabBarHeight';
import type { NavigationLayer } from './types';

export type * from './types';

/** All navigation between screens goes through this object. README.md in this folder explains the pitfalls. */
export const Navigation: NavigationLayer = {
  register,
  isRegistered,
  preload: async (names) =>
    (await Promise.allSettled(names.map(loadScreen))).every(({ status }) => status === 'fulfilled'),
  setPlaceholders: (placeholders) => void update({ placeholders }),
  onAppLaunched,
  setRoot,
  setStackRoot,
  // The app has a single stack, so the target isn't used. Even a screen that was just closed may push the next one.
  push: (_target, layout) => push(layout),
  pop,
  popTo,
  popToRoot,
  openScreens: () => openPages().flatMap(({ screens, current }) => screens[current] ?? []),
  isOpen,
  isCovered,
  isBehind,
  isBehindTab,
  removalOf,
  showOverlay,
  dismissOverlay,
  updateProps,
  mergeOptions,
  onAppear,
  onBackPress,
  constants: async () => ({ bottomTabsHeight: openPages().at(-1)?.tabBar ? tabBarHeight() : 0 }),
};
