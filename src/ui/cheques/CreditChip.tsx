import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { CustomText } from '../basics/CustomText';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';

/** Credit ratings of the central bank, from the best to the worst. */
export const CREDIT_COLORS = ['WHITE', 'YELLOW', 'ORANGE', 'BROWN', 'RED'] as const;

type CreditColor = (typeof CREDIT_COLORS)[number];

const isCreditColor = (status: string | undefined): status is CreditColor =>
  (CREDIT_COLORS as readonly (string | undefined)[]).includes(status);

/** The central bank's rating of somebody's cheques, that is, whether they were covered. */
export function CreditChip({ status }: { readonly status?: string }): ReactNode {
  if (!isCreditColor(status)) return null;
  const color = Colors.chequeOwnerStatusColor[status];
  return (
    <View style={[styles.chip, { backgroundColor: `${color}22` }]}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <CustomText kind="caption" fontWeight="bold">
        {i18n.payCheque.screens.approveOrDeny.colorsGuide.status[status].title}
      </CustomText>
    </View>
  );
}

const styles = themedStyles(() => ({
  chip: {
    minHeight: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: Tones.hairline,
    borderRadius: 15,
  },
  // The border makes a white dot visible on a white background.
  dot: { width: 14, height: 14, borderWidth: 1, borderColor: Tones.hairline, borderRadius: 7 },
}));
