import type { ReactNode } from 'react';
import { View } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { CustomText, Icon, Sheet, type SheetProps } from '#/kit/ui';
import { PermissionUtils, Permissions, StringUtils } from '#/kit/utils';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';

/** Explains the ways to transfer money to an IBAN, and their limits. */
export const InfoModal = ({ sheet }: SheetProps): ReactNode => (
  <Sheet sheet={sheet} title={i18n.transfer.transfersInfo.title}>
    <Limits />
  </Sheet>
);

function Limits(): ReactNode {
  const { POLMax, ACHMax, RTGSMin } = System.getInstance().mivoServerConfigs.transfersAmountConfigs;
  const { pol, ach, rtgs } = i18n.transfer.help.depositToIban;
  const ways = [
    { ...ach, icon: Icons.ach, limit: ACHMax },
    { ...rtgs, icon: Icons.rtgs, limit: RTGSMin },
  ];
  if (PermissionUtils.userHasPermissions(Permissions.POL_TRANSFER)) {
    ways.unshift({ ...pol, icon: Icons.ach, limit: POLMax });
  }
  // If the configuration has no limit for a way to transfer money, the bank doesn't offer it.
  const offered = ways.filter(({ limit }) => limit !== undefined);
  return offered.map(({ title, description, icon, limit }) => (
    <View key={title} style={styles.way}>
      <Icon icon={icon} size={24} color={Colors.orange} />
      <View style={styles.texts}>
        <CustomText fontWeight="bold">{`${title}: `}</CustomText>
        <CustomText kind="note" quiet>
          {StringUtils.replacePlaceholders(description, StringUtils.formatAmountWithCurrency(limit))}
        </CustomText>
      </View>
    </View>
  ));
}

const styles = themedStyles(() => ({
  way: { flexDirection: 'row', gap: 12, paddingVertical: 10 },
  texts: { flex: 1 },
}));
