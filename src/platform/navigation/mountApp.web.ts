import { AppRegistry } from 'react-native';
import { NavigationRoot } from './NavigationRoot';

// Lets `import()` fetch files; the rest of what Expo sets up at start is for phones.
require('expo/src/async-require');

export function mountApp(): void {
  AppRegistry.registerComponent('main', () => NavigationRoot);
  AppRegistry.runApplication('main', { rootTag: document.getElementById('root') });
}
