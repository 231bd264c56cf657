import { StyleSheet } from 'react-native';
import { Constants } from '#/theme/Constants';
import { ResponsiveUtils } from '#/theme/ResponsiveUtils';

export const FACE_WIDTH = Math.min(Constants.cardItemWidth, Constants.cardItemMaxWidth);
export const FACE_HEIGHT = Math.min(Constants.cardItemHeight, Constants.cardItemMaxHeight);

export const FOOTER_HEIGHT = 50;
export const FOOTER_GAP = 15;

const styles = StyleSheet.create({ frame: { alignItems: 'center', justifyContent: 'center' } });

/** What the sliders and the screens around them have in common. */
export const SliderStyles = {
  sliderContainer(hasFooter: boolean) {
    const isSmall = ResponsiveUtils.isSmallScreen();
    const rest = hasFooter ? (isSmall ? 80 : 100) : isSmall ? 0 : 30;
    return [styles.frame, { height: Constants.cardItemMaxHeight + rest }];
  },
  loadingContainer: [styles.frame, { height: Constants.cardItemHeight + 30 }],
};
