import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, View } from 'react-native';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { themedStyles } from '#/ui/styles/themedStyles';

export const BILL_PANEL_RADIUS = 15;

interface Props {
  /** The accent colour at the row's start; without it the row has none. */
  readonly color?: string;
  readonly logo?: ImageSourcePropType;
  /** Shown in place of `logo`, the logo of the bill's company. */
  readonly mark?: ReactNode;
  readonly children: ReactNode;
}

/** A row about one bill, in the colour of its company. */
export const BillPanel = ({ color, logo, mark, children }: Props): ReactNode => (
  <View style={styles.panel}>
    <View style={[styles.accent, { backgroundColor: color }]} />
    {mark ?? (logo ? <Image source={logo} style={styles.logo} /> : <View style={styles.logo} />)}
    {children}
  </View>
);

const styles = themedStyles(() => ({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 15,
    paddingVertical: 12,
    borderRadius: BILL_PANEL_RADIUS,
    backgroundColor: Colors.panelBackgroundColor,
    overflow: 'hidden',
  },
  accent: { position: 'absolute', top: 0, bottom: 0, start: 0, width: Constants.billBorderStartWidth },
  logo: { width: 40, height: 40 },
}));
