import { Easing, Platform } from 'react-native';

export { isMotionReduced } from '#/platform/reducedMotion';

/** Browsers have no native animation driver. */
export const useNativeDriver = Platform.OS !== 'web';

export const ENTER = { duration: 300, easing: Easing.bezier(0.2, 0.8, 0.2, 1), useNativeDriver } as const;
export const LEAVE = { duration: 200, easing: Easing.bezier(0.4, 0, 1, 1), useNativeDriver } as const;
