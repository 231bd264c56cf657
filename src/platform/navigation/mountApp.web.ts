// @ts-expect-error Phones, whose types these are, have no InteractionManager any more.
import { AppRegistry, InteractionManager } from 'react-native';
import type { RootTag } from 'react-native';
import { NavigationRoot } from './NavigationRoot';

// Makes `import()` fetch files. The rest of Expo's setup is only for phones.
require('expo/src/async-require/index');

/**
 * Milliseconds that React Native for browsers works before it lets the browser draw. Without a limit, lists render
 * further rows only while the browser is idle, which may be never.
 */
const LONGEST_TURN = 16;

export function mountApp(): void {
  const turns: { setDeadline(milliseconds: number): void } = InteractionManager;
  turns.setDeadline(LONGEST_TURN);
  AppRegistry.registerComponent('main', () => NavigationRoot);
  const rootTag = document.getElementById('root') as unknown as RootTag;
  AppRegistry.runApplication('main', { rootTag, initialProps: {} });
}
