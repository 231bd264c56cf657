import { type ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText } from '../basics/CustomText';
import { DashView } from '../basics/DashView';
import { Icon } from '../basics/Icon';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';
import type { CopiedKind } from '../sharing/copyValue';
import { CopyButton } from './CopyButton';

export interface AccountDataRowProps {
  readonly label: string;
  readonly value?: string | number;
  readonly icon?: string;
  /** Given: the value can be copied. */
  readonly kind?: CopiedKind;
}

const UNKNOWN = '- - -';

/** A fact about a card, deposit or loan, where more is told about it. */
export const AccountDataRow = ({ label, value = '', icon, kind }: AccountDataRowProps): ReactNode => (
  <View style={styles.row}>
    {icon && <Icon icon={icon} size={18} color={Tones.quiet} />}
    <CustomText kind="note" quiet style={styles.label}>
      {label.trim()}
    </CustomText>
    <DashView />
    <CustomText kind="note" number fontWeight="bold" style={styles.value}>
      {value || (kind ? UNKNOWN : value)}
    </CustomText>
    {kind && <CopyButton kind={kind} value={value} />}
  </View>
);

const styles = themedStyles(() => ({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 5 },
  label: { flexShrink: 1 },
  // The label gives way first: most values are numbers, which shouldn't break.
  value: { flexShrink: 0, maxWidth: '75%' },
}));
