import type { ImageSourcePropType } from 'react-native';
import { Colors } from '#/theme/Colors';
import type { ScreenViewProps } from '#/ui/screen/ScreenView';

/** A screen whose top stands on the bank's tiles. */
export const brandStage = (backgroundImage: ImageSourcePropType, height: number): ScreenViewProps => ({
  paddingHorizontal: 0,
  safeAreaTopColor: Colors.transparent,
  topBarColor: Colors.transparent,
  topBarTextAndIconColor: Colors.white,
  backgroundImage,
  backgroundImageOpacity: 1,
  backgroundImageStyles: { width: '100%', height },
});
