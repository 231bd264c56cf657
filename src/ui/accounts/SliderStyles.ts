import { StyleSheet } from 'react-native';
import { Constants } from '#/theme/Constants';

export const FACE_WIDTH = Math.min(Constants.cardItemWidth, Constants.cardItemMaxWidth);
export const FACE_HEIGHT = Math.min(Constants.cardItemHeight, Constants.cardItemMaxHeight);

/** Width for texts, without the card's padding. */
export const FACE_ROOM = FACE_WIDTH - 40;
/** Height of a row on a card. */
export const FACE_ROW = FACE_HEIGHT < 200 ? 30 : 35;

export const FOOTER_HEIGHT = 50;
export const FOOTER_GAP = 15;

const styles = StyleSheet.create({ frame: { alignItems: 'center', justifyContent: 'center' } });

/** Styles for the sliders and the screens around them. */
export const SliderStyles = {
  sliderContainer(hasFooter: boolean, isVacant = false) {
    // Includes room for the page dots, also if there is only one page.
    const height = FACE_HEIGHT + (hasFooter ? 100 : 30);
    // The message shown when there are no accounts may need more height with large letters.
    return [styles.frame, isVacant ? { minHeight: height, paddingVertical: 10 } : { height }];
  },
  loadingContainer: [styles.frame, { height: Constants.cardItemHeight + 30 }],
};
