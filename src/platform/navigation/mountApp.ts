import { registerRootComponent } from 'expo';
import { NavigationRoot } from './NavigationRoot';

export const mountApp = (): void => registerRootComponent(NavigationRoot);
