import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import {
  CustomText,
  Order,
  Sheet,
  SheetButtons,
  type SheetProps,
  showError,
  showOutcome,
  useSheetLock,
} from '#/kit/ui';
import { User } from '#/models/User';
import { Apis } from '#/network/Apis';
import { themedStyles } from '#/ui/styles/themedStyles';

/** Ends the automatic renewal of the customer's subscription to the bank's SMS messages. */
export function DeactivateAutoExtendModal({ sheet }: SheetProps): ReactNode {
  const { isLocked, carryOut } = useSheetLock(sheet);
  const { title, description, success } = i18n.settingMenus.deActivateSmsAutoExtend;

  const writeOrder = (): Order =>
    new Order(Apis.notification.deactivateAutoExtend({ customerId: User.getInstance().cif }), {
      onDone: () => void showOutcome(true, success, { button: i18n.general.close }),
      // A second try does no harm, and tells.
      onUnknown: () => showError(i18n.exceptions.general_unknown),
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
