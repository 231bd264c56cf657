import { type ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText } from '../basics/CustomText';
import { DashView } from '../basics/DashView';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';

export interface ReadOnlyValueProps {
  readonly title?: string;
  readonly titleSize?: number;
  /** An empty value shows "-". */
  readonly value?: string;
  /** Shown instead of the value. */
  readonly children?: ReactNode;
}

/** A read-only field of a form. */
export function ReadOnlyValue({ title = '', titleSize, value, children }: ReadOnlyValueProps): ReactNode {
  return (
    <View style={styles.field}>
      <CustomText
        kind="note"
        quiet
        style={titleSize ? { fontSize: titleSize } : null}
      >{`${title}:`}</CustomText>
      {children ?? (
        <View style={styles.row}>
          <CustomText number style={styles.value}>
            {value || '-'}
          </CustomText>
          <DashView color={Tones.hairline} />
        </View>
      )}
    </View>
  );
}

const styles = themedStyles(() => ({
  field: { minHeight: 54, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  value: { flexShrink: 1 },
}));
