import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { CustomText, Order, Sheet, SheetButtons, type SheetProps, showOutcome, useSheetLock } from '#/kit/ui';
import { Permissions, PermissionUtils } from '#/kit/utils';
import { User } from '#/models/User';
import { Apis } from '#/network/Apis';
import { PacketCategory } from '#/network/apis/NotificationApi';
import type { Finding, Whereabouts } from '#/security/payment/Order';
import { themedStyles } from '#/ui/styles/themedStyles';

/**
 * If the bank's answer got lost, finds out whether the automatic renewal of the subscription to SMS messages was ended.
 */
async function findRenewal(): Promise<Finding<unknown> | undefined> {
  const { data } = await Apis.notification.getPacketInformation();
  const current = data.packetList?.find(({ packetCategory }) => packetCategory === PacketCategory.CURRENT);
  if (!current) return undefined;
  return current.autoExtend ? { is: 'notDone' } : { is: 'done', answer: undefined };
}

/**
 * The screen on which the customer can check whether his SMS package still renews itself. Undefined if he has no
 * permission to see his packages.
 */
const packagesPlace = (): Whereabouts | undefined =>
  PermissionUtils.userHasPermissions(Permissions.GET_PACKAGE_LIST_INFORMATION)
    ? {
        screenName: ScreensName.smartKestro.smartKestroScreen,
        title: i18n.notificationCenter.smartKestro.screenTitle,
      }
    : undefined;

/** Ends the automatic renewal of the customer's subscription to the bank's SMS messages. */
export function DeactivateAutoExtendModal({ sheet }: SheetProps): ReactNode {
  const { isLocked, carryOut } = useSheetLock(sheet);
  const { title, description, success } = i18n.settingMenus.deActivateSmsAutoExtend;

  const writeOrder = (): Order =>
    new Order(Apis.notification.deactivateAutoExtend({ customerId: User.getInstance().cif }), {
      onDone: () => void showOutcome(true, success, { button: i18n.general.close }),
      trace: { find: findRenewal, place: packagesPlace() },
    });

  return (
    <Sheet
      sheet={sheet}
      title={title}
      loading={isLocked}
      buttons={
        <SheetButtons
          title={i18n.general.deactivateAutoExtend}
          secondTitle={i18n.general.back}
          onPress={() => void carryOut(writeOrder)}
          onSecondPress={sheet.dismiss}
        />
      }
    >
      <CustomText style={styles.text}>{description}</CustomText>
    </Sheet>
  );
}

const styles = themedStyles(() => ({
  text: { marginBottom: 15, textAlign: 'center' },
}));
