import { type ReactNode } from 'react';
import { Switch, type SwitchProps } from 'react-native';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Tones } from '../styles/tones';

/** The system's switch in the bank's colours. */
export const BrandSwitch = (
  props: Pick<SwitchProps, 'value' | 'onValueChange' | 'disabled' | 'accessibilityLabel'>,
): ReactNode => (
  <Switch
    {...props}
    thumbColor={Colors.white}
    trackColor={{ true: CustomerColors.primary, false: Tones.hairline }}
    {...BROWSER_THUMB}
  />
);

/** Browsers need a separate colour for the thumb of a switch that is on. */
const BROWSER_THUMB: object = { activeThumbColor: '#FFFFFF' };
