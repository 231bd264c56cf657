import { initialWindowMetrics } from 'react-native-safe-area-context';

export const TAB_BAR_HEIGHT = 54;

export const tabBarHeight = (): number => TAB_BAR_HEIGHT + (initialWindowMetrics?.insets.bottom ?? 0);
