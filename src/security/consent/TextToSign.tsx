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

/** Phones find the direction of each line, browsers that of all by the first one. */
const lineByLine: TextStyle = Platform.OS === 'web' ? ({ unicodeBidi: 'plaintext' } as object) : {};

/** What is signed, and a warning when nobody can read it. */
export const TextToSign = memo(function TextToSign({ text }: { readonly text: string }) {
  const hasMeaning = isReadable(text);
  return (
    <View style={styles.text}>
      {/* Beneath a long text nobody would see it. */}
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
