import { type ReactNode, type Ref } from 'react';
import { Platform, Pressable, Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { System } from '#/app/System';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { Fonts } from '#/theme/Fonts';
import { fixPersianString } from '#/utils/text/cleanup';
import { localizeNumbers } from '#/utils/text/digits';
import { themedStyles } from '../styles/themedStyles';

/**
 * Texts stand at the start of the layout, whatever their first letter. Phones with iOS mirror "left"
 * themselves, Android needs nothing, and browsers know the word for it.
 */
const START = Platform.select<TextStyle['textAlign']>({ ios: 'left', web: 'start' as 'left' });

const CUT_MARK = ' … ⓘ';

/** Among Persian words the sign of a number would stand on its right. */
const SIGN = /(^|\s)(?=[+-][۰-۹])/g;
/** The first mark keeps the words from right to left where the second is their beginning. */
const BEFORE_SIGN = `$1${Constants.RTL_CHAR}${Constants.LTR_CHAR}`;

export interface CustomTextProps extends TextProps {
  ref?: Ref<Text>;
  style?: StyleProp<TextStyle>;
  /** Draws digits with the Persian-digit font in the Persian locale. */
  number?: boolean;
  /** From this length on the text is cut; a tap on it shows the whole text in a sheet. */
  maxLength?: number;
  fontWeight?: 'normal' | 'bold';
  /** Whether the text follows the system's font size. */
  resizable?: boolean;
}

/** Every visible text of the app. Runs in each row of each list, so it does nothing that it can avoid. */
export function CustomText({
  children,
  style,
  number = false,
  maxLength,
  fontWeight = 'normal',
  resizable = true,
  ...rest
}: CustomTextProps): ReactNode {
  const content = localize(children);
  const isCut = maxLength !== undefined && typeof content === 'string' && content.length >= maxLength;
  const text = (
    <Text
      allowFontScaling={resizable}
      {...rest}
      style={[
        styles.base,
        style,
        number &&
          System.getInstance().themeConfig.localeSetting.currentLocale === 'fa_ir' &&
          styles.persianNumber,
        fontWeight === 'bold' && styles.bold,
      ]}
    >
      {isCut ? content.slice(0, maxLength) + CUT_MARK : content}
    </Text>
  );
  if (!isCut) return text;
  return (
    <Pressable accessibilityRole="button" hitSlop={20} onPress={() => void showAll(children)}>
      {text}
    </Pressable>
  );
}

function localize(content: ReactNode): ReactNode {
  if (typeof content === 'string' || typeof content === 'number') {
    const text = fixPersianString(localizeNumbers(content)).replace(SIGN, BEFORE_SIGN);
    // A name, as it is printed on the card.
    return text.replace('CVV۲', 'CVV2');
  }
  return Array.isArray(content) ? content.map(localize) : content;
}

/** Sheets are made of texts themselves. */
async function showAll(text: ReactNode): Promise<void> {
  const { showText } = await import('../sheets/TextSheet');
  showText(text);
}

const styles = themedStyles(() => ({
  base: {
    fontFamily: Fonts.MivoFontRegular,
    color: Colors.textDark,
    textAlign: START,
  },
  persianNumber: { fontFamily: Fonts.MivoFontRegularFarsiNumber },
  bold: { fontFamily: Fonts.MivoFontBold },
}));
