// @ts-expect-error Phones, whose types these are, have no InteractionManager any more.
import { AppRegistry, InteractionManager } from 'react-native';
import type { RootTag } from 'react-native';
import { NavigationRoot } from './NavigationRoot';

// Lets `import()` fetch files; the rest of what Expo sets up at start is for phones.
require('expo/src/async-require/index');

/** Milliseconds of one turn. Without a number lists draw further rows only while the browser is idle: maybe never. */
const LONGEST_TURN = 16;

export function mountApp(): void {
  const turns: { setDeadline(milliseconds: number): void } = InteractionManager;
  turns.setDeadline(LONGEST_TURN);
  AppRegistry.registerComponent('main', () => NavigationRoot);
  const rootTag = document.getElementById('root') as unknown as RootTag;
  AppRegistry.runApplication('main', { rootTag, initialProps: {} });
}
