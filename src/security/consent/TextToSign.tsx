import { memo } from 'react';
import { Platform, type TextStyle, View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText } from '#/ui/basics/CustomText';
import { InfoPanel } from '#/ui/basics/InfoPanel';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { alignLines } from './alignLines';
import { drawPlainly } from './drawPlainly';
import { isReadable } from './isReadable';

/**
 * Phones choose the direction of each line by itself. Browsers take that of the first line for all, unless this style
 * is set.
 */
const lineByLine: TextStyle = Platform.OS === 'web' ? ({ unicodeBidi: 'plaintext' } as object) : {};

/** Shows the text that is to be signed, with a warning if people can't read it. */
export const TextToSign = memo(function TextToSign({ text }: { readonly text: string }) {
  const hasMeaning = isReadable(text);
  return (
    <View style={styles.text}>
      {/* The warning is above the text, since it could be out of view below a long one. */}
      {!hasMeaning && (
        <InfoPanel isWarning hasMargin={false} text={i18n.digitalSignatureConfirm.unreadable} />
      )}
      <View style={styles.frame}>
        <CustomText kind={hasMeaning ? 'body' : 'note'} selectable style={lineByLine}>
          {alignLines(drawPlainly(text))}
        </CustomText>
      </View>
    </View>
  );
});

const styles = themedStyles(() => ({
  text: { gap: 12 },
  frame: { padding: 12, borderWidth: 1, borderColor: Tones.hairline, borderRadius: 10 },
}));
