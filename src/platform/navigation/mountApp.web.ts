import { AppRegistry } from 'react-native';
import { NavigationRoot } from './NavigationRoot';

export function mountApp(): void {
  AppRegistry.registerComponent('main', () => NavigationRoot);
  AppRegistry.runApplication('main', { rootTag: document.getElementById('root') });
}
