import type { ImageSourcePropType } from 'react-native';
import { Colors } from '#/theme/Colors';
import type { ScreenViewProps } from '#/ui/screen/ScreenView';

/** The props of a screen with the bank's background picture at the top. */
export const brandStage = (backgroundImage: ImageSourcePropType, height: number): ScreenViewProps => ({
  paddingHorizontal: 0,
  safeAreaTopColor: Colors.transparent,
  topBarColor: Colors.transparent,
  topBarTextAndIconColor: Colors.white,
  backgroundImage,
  backgroundImageOpacity: 1,
  backgroundImageStyles: { width: '100%', height },
});
