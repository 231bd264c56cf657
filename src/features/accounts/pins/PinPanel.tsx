import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText, Icon, PanelContainer } from '#/kit/ui';
import { Icons } from '#/theme/Icons';
import { BrandSwitch } from '#/ui/inputs/BrandSwitch';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';

interface PinPanelProps {
  readonly title: string;
  readonly guide: string;
  readonly isOn: boolean;
  /** If absent, there is no switch. */
  readonly onSwitch?: (isOn: boolean) => void;
  readonly children?: ReactNode;
}

/** One kind of second PIN, with its switch. */
export const PinPanel = ({ title, guide, isOn, onSwitch, children }: PinPanelProps): ReactNode => (
  <PanelContainer hasMargin={false} hasShadow>
    <View style={styles.head}>
      <CustomText kind="heading" fontWeight="bold" style={styles.title}>
        {title}
      </CustomText>
      {onSwitch && <BrandSwitch accessibilityLabel={title} value={isOn} onValueChange={onSwitch} />}
    </View>
    <CustomText kind="note" quiet style={styles.guide}>
      {guide}
    </CustomText>
    {children}
  </PanelContainer>
);

export const PinHint = ({ text }: { readonly text: string }): ReactNode => (
  <View style={styles.hint}>
    <Icon icon={Icons.infoBorder} size={20} color={Tones.quiet} />
    <CustomText kind="note" style={styles.hintText}>
      {text}
    </CustomText>
  </View>
);

const styles = themedStyles(() => ({
  head: { minHeight: 34, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flex: 1 },
  guide: { marginTop: 5 },
  hint: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, marginTop: 15 },
  hintText: { flex: 1 },
}));
