import { type ReactNode } from 'react';
import { View } from 'react-native';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { Icon } from '../basics/Icon';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';

export interface RadioMarkProps {
  readonly selected: boolean;
  readonly size: number;
  readonly color?: string;
}

/** The round mark of a radio button. */
export const RadioMark = ({
  selected,
  size,
  color = CustomerColors.switchAndRadioButtonColor,
}: RadioMarkProps): ReactNode => (
  <View
    style={[
      styles.mark,
      { width: size, height: size, borderRadius: size / 2 },
      selected && { borderWidth: 0, backgroundColor: color },
    ]}
  >
    {selected && <Icon icon={Icons.tick} size={size * 0.75} color="#FFFFFF" resizable={false} />}
  </View>
);

const styles = themedStyles(() => ({
  mark: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: Tones.quiet },
}));
