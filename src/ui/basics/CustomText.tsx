import { createContext, isValidElement, useContext, type ReactNode, type Ref } from 'react';
import {
  Platform,
  type StyleProp,
  StyleSheet,
  type TextInstance,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { System } from '#/app/System';
import { Pressable } from '#/platform/pressable';
import { Text } from '#/platform/text';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { Fonts } from '#/theme/Fonts';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { fixPersianString } from '#/utils/text/cleanup';
import { convertNumbersToEnglish, localizeNumbers } from '#/utils/text/digits';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';

/**
 * Texts stand at the start of the layout, whatever their first letter. Phones with iOS mirror "left"
 * themselves, Android needs nothing, and browsers know the word for it.
 */
const START = Platform.select<TextStyle['textAlign']>({ ios: 'left', web: 'start' as 'left' });

const InsideText = createContext(false);

const CUT_MARK = ' … ⓘ';

/** Among Persian words the sign of a number would stand on its right, and the groups of a deposit's in reverse. */
const NUMBER_START = /(?:^|\s)(?=[+-][۰-۹])|\s(?=[۰-۹]+-[۰-۹]+-[۰-۹])/g;
/** The first mark keeps the words from right to left where the second is their beginning. */
const MARKED_START = `$&${Constants.RTL_CHAR}${Constants.LTR_CHAR}`;

/**
 * Persian words that follow a Latin one at the beginning would be read from its side: what is on would be "VPN". So
 * would the time that follows a day.
 */
const BEGINS_LEFT = /^[^A-Za-zء-ۓ\u200e\u200f]*[A-Za-z](?=[^]*[ء-ۓ])|^[۰-۹/]+ - [۰-۹]+:[۰-۹]+$/;

/** Names and codes keep the digits that they are written with, as CVV2 and reza1357 do; an IBAN is a number. */
const LATIN_NAME = /[۰-۹]*\b(?!IR)[A-Za-z][A-Za-z-]*[۰-۹][A-Za-z۰-۹-]*/g;

export type TextKind = 'page' | 'heading' | 'body' | 'note' | 'caption' | 'mark';

export interface CustomTextProps extends TextProps {
  ref?: Ref<TextInstance>;
  /** What the text is for: size and line height follow from it. Without one it is `body`. */
  kind?: TextKind;
  /** Second-level text: labels, hints, captions. */
  quiet?: boolean;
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
  kind,
  quiet = false,
  style,
  number = false,
  maxLength,
  fontWeight = 'normal',
  resizable = true,
  ...rest
}: CustomTextProps): ReactNode {
  const isInside = useContext(InsideText);
  const content = localize(children);
  const isCut = maxLength !== undefined && typeof content === 'string' && content.length >= maxLength;
  const text = (
    <Text
      allowFontScaling={resizable}
      // Leaves no word alone in a last line, as Android does anyway.
      lineBreakStrategyIOS="push-out"
      {...rest}
      style={[
        (quiet ? quietKinds : kinds)[kind ?? (isInside ? 'inside' : 'body')],
        style,
        number &&
          System.getInstance().themeConfig.localeSetting.currentLocale === 'fa_ir' &&
          styles.persianNumber,
        fontWeight === 'bold' && styles.bold,
      ]}
    >
      {isCut ? content.slice(0, maxLength) + CUT_MARK : markInside(content)}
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
    const text = fixPersianString(localizeNumbers(content))
      .replace(NUMBER_START, MARKED_START)
      .replace(LATIN_NAME, convertNumbersToEnglish);
    return BEGINS_LEFT.test(text) && GeneralUtils.isRtl() ? Constants.RTL_CHAR + text : text;
  }
  return Array.isArray(content) ? content.map(localize) : content;
}

/** Pieces without a kind of their own are as large as the text around them. */
const markInside = (content: ReactNode): ReactNode =>
  isValidElement(content) || (Array.isArray(content) && content.some(isValidElement)) ? (
    <InsideText value={true}>{content}</InsideText>
  ) : (
    content
  );

/** Sheets are made of texts themselves. */
async function showAll(text: ReactNode): Promise<void> {
  const { showText } = await import('../sheets/TextSheet');
  showText(text);
}

/** Every kind is a style of its own, ready before the first row needs it. */
function buildKinds(color: string): Record<TextKind | 'inside', TextStyle> {
  const inside: TextStyle = { fontFamily: Fonts.MivoFontRegular, color, textAlign: START };
  return {
    inside,
    page: { ...inside, fontSize: 18, lineHeight: 28 },
    heading: { ...inside, fontSize: 16, lineHeight: 26 },
    body: { ...inside, fontSize: 14, lineHeight: 24 },
    note: { ...inside, fontSize: 13, lineHeight: 20 },
    caption: { ...inside, fontSize: 12, lineHeight: 20 },
    mark: { ...inside, fontSize: 11, lineHeight: 16 },
  };
}

const kinds = themedStyles(() => buildKinds(Colors.textDark));
const quietKinds = themedStyles(() => buildKinds(Tones.quiet));

const styles = StyleSheet.create({
  persianNumber: { fontFamily: Fonts.MivoFontRegularFarsiNumber },
  bold: { fontFamily: Fonts.MivoFontBold },
});
