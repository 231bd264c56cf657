import { StyleSheet } from 'react-native';
import { Constants } from '#/theme/Constants';

export const FACE_WIDTH = Math.min(Constants.cardItemWidth, Constants.cardItemMaxWidth);
export const FACE_HEIGHT = Math.min(Constants.cardItemHeight, Constants.cardItemMaxHeight);

/** What the edges leave for texts. */
export const FACE_ROOM = FACE_WIDTH - 40;
/** Height of a row on a card. */
export const FACE_ROW = FACE_HEIGHT < 200 ? 30 : 35;

export const FOOTER_HEIGHT = 50;
export const FOOTER_GAP = 15;

const styles = StyleSheet.create({ frame: { alignItems: 'center', justifyContent: 'center' } });

/** What the sliders and the screens around them have in common. */
export const SliderStyles = {
  sliderContainer(hasFooter: boolean, isVacant = false) {
    // The dots need their place on every screen.
    const height = FACE_HEIGHT + (hasFooter ? 100 : 30);
    // What stands in place of the faces grows with its letters.
    return [styles.frame, isVacant ? { minHeight: height, paddingVertical: 10 } : { height }];
  },
  loadingContainer: [styles.frame, { height: Constants.cardItemHeight + 30 }],
};
