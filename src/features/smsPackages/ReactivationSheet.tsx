import { type ReactNode, useState } from 'react';
import { i18n } from '#/i18n';
import {
  openSheet,
  Order,
  Sheet,
  SheetButtons,
  type SheetProps,
  showError,
  showSuccess,
  useSheetLock,
} from '#/kit/ui';
import { ExceptionMessageResolver } from '#/kit/utils';
import { Apis } from '#/network/Apis';
import { GroupType, type SmsPackage } from '#/network/apis/NotificationApi';
import { CustomSwitch } from '#/ui/fields/CustomSwitch';
import { RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import { describePackage, traceActivation } from './SmsPackage';

const REFUSALS = 'notificationCenter.exceptions';

interface Props extends SheetProps {
  readonly item: SmsPackage;
  readonly onDone: () => void;
}

/** Reactivates an SMS package that the customer has paid for before. */
function ReactivationSheet({ sheet, item, onDone }: Props): ReactNode {
  const [autoExtend, setAutoExtend] = useState(item.autoExtend ?? false);
  const { isLocked, carryOut } = useSheetLock(sheet);
  const { smartKestro, commissionPaid, pushNotificationManagement } = i18n.notificationCenter;

  const activate = () =>
    carryOut(
      () =>
        new Order(Apis.notification.activatePacket({ packetId: item.packetId, autoExtend }), {
          onDone() {
            showSuccess(smartKestro.reActivationSucceed);
            onDone();
          },
          trace: traceActivation(item),
          // The bank may refuse because the SMS package was reactivated on another phone, so the list of packages is
          // reloaded.
          onRefused: onDone,
          refusals: REFUSALS,
          tellRefusal: (error) =>
            showError(smartKestro.reActivationFailed, ExceptionMessageResolver.getMessage(error, REFUSALS)),
        }),
    );

  return (
    <Sheet
      sheet={sheet}
      title={smartKestro.activatePackage}
      loading={isLocked}
      buttons={
        <SheetButtons
          title={pushNotificationManagement.activate}
          onPress={() => void activate()}
          secondTitle={i18n.general.cancel}
          onSecondPress={sheet.dismiss}
        />
      }
    >
      {describePackage(item, ['membershipPeriod', 'deposit', 'autoExtend']).map(({ field, title, value }) => (
        <RowDetailItemComponent
          key={field}
          title={title}
          text={field === 'commissionInfo' ? commissionPaid : value}
        />
      ))}
      {item.type !== GroupType.UNLIMITED && (
        <CustomSwitch
          title={smartKestro.packageDetailKey.autoExtend}
          defaultValue={autoExtend}
          onSwichChanged={setAutoExtend}
        />
      )}
    </Sheet>
  );
}

export const offerReactivation = (item: SmsPackage, onDone: () => void) =>
  openSheet(ReactivationSheet, { item, onDone });
