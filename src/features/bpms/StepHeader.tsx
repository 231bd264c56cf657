import { type ReactNode } from 'react';
import { View } from 'react-native';
import { Animation, CustomText, Icon } from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import { themedStyles } from '#/ui/styles/themedStyles';

interface StepHeaderProps {
  readonly title: string;
  readonly formType: string;
  readonly isRelated: boolean;
  readonly color: string;
}

const { RECEIPT, CONFIRMATION, INPUT } = AppConstants.BPMS;

const MARKS: Readonly<Record<string, 'success' | 'warning' | undefined>> = {
  [RECEIPT]: 'success',
  [CONFIRMATION]: 'warning',
};

/** The header of a step. It shows whether the step is a form, a confirmation, a receipt, or must be done elsewhere. */
export function StepHeader({ title, formType, isRelated, color }: StepHeaderProps): ReactNode {
  const mark = MARKS[formType];
  const hasHeader = !isRelated || mark || formType === INPUT || formType === '';
  if (!hasHeader) return null;
  const line = <View style={[styles.line, { backgroundColor: color }]} />;
  if (isRelated && !mark) {
    return (
      <View>
        <CustomText kind="caption" quiet style={styles.small}>
          {title}
        </CustomText>
        {line}
      </View>
    );
  }
  return (
    <View>
      <View style={styles.row}>
        {isRelated && mark ? (
          <Animation source={AnimationsLottie[mark]} loop={false} style={styles.animation} />
        ) : (
          <Icon icon={Icons.infoBorder} size={30} color={color} />
        )}
        <CustomText kind="heading" fontWeight="bold" style={styles.title}>
          {title}
        </CustomText>
      </View>
      {line}
    </View>
  );
}

const styles = themedStyles(() => ({
  small: { paddingHorizontal: 15, paddingVertical: 10 },
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 15 },
  animation: { width: 60, height: 60 },
  title: { flex: 1, paddingVertical: 10 },
  line: { height: 2 },
}));
