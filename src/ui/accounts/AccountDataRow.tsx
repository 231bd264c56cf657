import { type ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText } from '../CustomText';
import { DashView } from '../DashView';
import { themedStyles } from '../themedStyles';
import { Tones } from '../tones';
import { CopyButton } from './CopyButton';

export interface AccountDataRowProps {
  readonly label: string;
  readonly value?: string | number;
  readonly onCopy?: () => void;
}

/** A fact about a card or deposit, in the sheet that tells more about it. */
export const AccountDataRow = ({ label, value = '', onCopy }: AccountDataRowProps): ReactNode => (
  <View style={styles.row}>
    <CustomText style={styles.label}>{label.trim()}</CustomText>
    <DashView />
    <CustomText number fontWeight="bold" style={styles.value}>
      {value}
    </CustomText>
    {onCopy && <CopyButton label={label} onPress={onCopy} />}
  </View>
);

const styles = themedStyles(() => ({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 5 },
  label: { fontSize: 13, lineHeight: 20, color: Tones.quiet },
  value: { flexShrink: 1, fontSize: 13, lineHeight: 20 },
}));
