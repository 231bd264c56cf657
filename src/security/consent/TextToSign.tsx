import { memo } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText } from '#/ui/basics/CustomText';
import { InfoPanel } from '#/ui/basics/InfoPanel';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { drawPlainly } from './drawPlainly';
import { isReadable } from './isReadable';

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
        <CustomText kind={hasMeaning ? 'body' : 'note'} selectable>
          {drawPlainly(text)}
        </CustomText>
      </View>
    </View>
  );
});

const styles = themedStyles(() => ({
  text: { gap: 12 },
  frame: { padding: 12, borderWidth: 1, borderColor: Tones.hairline, borderRadius: 10 },
}));
