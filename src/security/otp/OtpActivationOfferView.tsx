import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText } from '#/ui/basics/CustomText';
import { LinkButton } from '#/ui/basics/LinkButton';
import { themedStyles } from '#/ui/styles/themedStyles';

interface OtpActivationOfferViewProps {
  readonly text: string;
  readonly onPress: () => void;
  readonly testId?: string;
}

/** Offers to activate the phone's generator of one-time passwords, in the place where its code would be. */
export function OtpActivationOfferView({ text, onPress, testId }: OtpActivationOfferViewProps): ReactNode {
  return (
    <View style={styles.row}>
      <CustomText kind="caption" quiet style={styles.text}>
        {text}
      </CustomText>
      <LinkButton leadsOn title={i18n.general.activation} testID={testId} onPress={onPress} />
    </View>
  );
}

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { flex: 1 },
}));
