import { StyleSheet } from 'react-native';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';
import { veil } from '../styles/veil';

/** The looks that callers of `CustomButton` combine: frames in `backgroundStyles`, titles in `textStyles`. */
export const CustomButtonStyles = themedStyles(() => ({
  base: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    margin: 4,
    paddingVertical: Constants.buttonPadding.vertical,
    paddingHorizontal: Constants.buttonPadding.horizontal,
    borderWidth: 1,
    borderColor: CustomerColors.primary,
    borderRadius: 10,
    backgroundColor: Colors.light,
    overflow: 'hidden',
  },
  textBase: {
    flexShrink: 1,
    paddingHorizontal: 5,
    color: CustomerColors.primaryShade,
    fontSize: 14,
    lineHeight: 24,
    textAlign: 'center',
    // The font's letters sit too high in their line.
    top: 1,
  },
  disable: { backgroundColor: Colors.disable, borderColor: Colors.disable, borderWidth: 1 },
  disableText: { color: Colors.textDark2 },
  // White text on the bare brand colour would be hard to read.
  primary: { backgroundColor: veil(CustomerColors.primary, 0.12), borderWidth: 0 },
  secondary: { backgroundColor: Colors.panelBackgroundColor, borderColor: Colors.textDark, borderWidth: 1 },
  danger: { backgroundColor: Colors.panelType.error, borderWidth: 0 },
  flat: { backgroundColor: Colors.white, borderWidth: 0 },
  link: { backgroundColor: Colors.transparent, borderWidth: 0 },
  small: {},
  textPrimary: { color: Colors.white },
  textLink: { color: CustomerColors.primaryShade },
  textSecondary: { color: Colors.textDark },
  textDanger: { color: Tones.wrongText },
  textSmall: { fontSize: Constants.textSmall },
  textLarge: { fontSize: Constants.textLarge },
  fullWidth: { width: '100%', minHeight: 50, margin: 0 },
  rounded: { borderRadius: 10 },
  round: { borderRadius: 10 },
  bottom: {
    height: 42,
    margin: 0,
    marginStart: Constants.windowPadding,
    marginEnd: Constants.windowPadding,
    marginBottom: Constants.windowPadding,
  },
  absolute: StyleSheet.absoluteFill,
}));
