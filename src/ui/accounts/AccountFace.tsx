import { type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { isDark } from '#/theme/displaySetting';
import { Images } from '#/theme/Images';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { gradient } from '../styles/gradient';
import { grown, TIGHT_TEXT } from '../styles/grown';
import { themedStyles } from '../styles/themedStyles';
import { veil } from '../styles/veil';

export const ACCOUNT_WIDTH = Constants.screenWidth - 2 * Constants.viewPadding;
export const ACCOUNT_PADDING = Constants.viewPadding + 5;

/** Height of the balance box. There is room for a long amount with its currency below. */
export const balanceHeight = (): number => Math.max(45, grown(36, TIGHT_TEXT) + 4);

/** On narrow phones the card is higher than usual, since its texts grow with the font size. */
export const accountHeight = (): number =>
  Math.max(ACCOUNT_WIDTH * 0.6, 2 * ACCOUNT_PADDING + grown(44, TIGHT_TEXT) + balanceHeight() + 45);

/** How much the bank's colours are darkened, so that white text on them is readable for everybody. */
const VEIL = 0.25;

export const faceColors = (): string[] =>
  CustomerColors.homeTemplateV3.depositBg.map((color) => veil(color, VEIL));

/** One side of the account card: a gradient in the bank's colours with a faint tile pattern. */
export function AccountFace({
  isBack = false,
  children,
}: {
  readonly isBack?: boolean;
  readonly children: ReactNode;
}): ReactNode {
  const colors = faceColors();
  if (isBack) colors.reverse();
  return (
    <View style={[styles.face, gradient(`linear-gradient(-145deg, ${colors.join(', ')})`)]}>
      {/* The tile pattern fades from left to right, which suits Persian, where lines end on the left. For languages
         written from left to right the picture is mirrored. */}
      <Image
        aria-hidden
        source={Images.tiling.account}
        style={[styles.tiles, !GeneralUtils.isRtl() && styles.mirrored]}
      />
      {children}
    </View>
  );
}

const styles = themedStyles(() => ({
  face: {
    flex: 1,
    justifyContent: 'space-between',
    padding: ACCOUNT_PADDING,
    borderRadius: Constants.panelRadius,
    overflow: 'hidden',
    backgroundColor: veil(CustomerColors.homeTemplateV3.depositBg[0], VEIL),
    boxShadow: isDark()
      ? '0 12px 24px -8px #00000080'
      : `0 12px 24px -8px ${CustomerColors.depositAndCardsBackgroundColor}66`,
  },
  tiles: { position: 'absolute', top: 0, start: 0, width: ACCOUNT_WIDTH, height: accountHeight() },
  mirrored: { transform: [{ scaleX: -1 }] },
}));
