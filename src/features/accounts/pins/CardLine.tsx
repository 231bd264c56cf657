import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText, Icon } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { lineSize } from '#/ui/styles/fittingSize';
import { themedStyles } from '#/ui/styles/themedStyles';

const EDGES = 45;

/** Says which card is meant. */
export const CardLine = ({ pan }: { readonly pan: string }): ReactNode => (
  <View style={styles.line}>
    <Icon icon={Icons.cards} size={25} color={CustomerColors.primaryShade} />
    <CustomText
      kind="heading"
      number
      fontWeight="bold"
      style={{ fontSize: lineSize(StringUtils.formatCardNumber(pan), 16, EDGES) }}
    >
      {StringUtils.formatCardNumber(pan)}
    </CustomText>
  </View>
);

const styles = themedStyles(() => ({
  line: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 15,
    paddingHorizontal: 15,
    borderStartWidth: 4,
    borderStartColor: CustomerColors.primary,
    borderRadius: 4,
    backgroundColor: CustomerColors.primaryTint,
  },
}));
