import { PixelRatio } from 'react-native';

export const ResponsiveUtils = {
  isSmallScreen: (): boolean => PixelRatio.get() <= 1.5,
};
