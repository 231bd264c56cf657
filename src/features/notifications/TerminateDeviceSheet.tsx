import { type ReactNode, useState } from 'react';
import { i18n } from '#/i18n';
import { CustomText, openSheet, Sheet, SheetButtons, type SheetProps } from '#/kit/ui';
import { Services } from '#/kit/utils';
import { showFailure } from '#/ui/overlays/notices';
import type { PushDevice } from './ActiveDeviceNotificationItem';

interface Props extends SheetProps<true> {
  readonly device: PushDevice;
}

function TerminateDeviceSheet({ sheet, device }: Props): ReactNode {
  const [isBusy, setBusy] = useState(false);
  const { terminateDeviceTitle, terminateDeviceDescription, terminating } =
    i18n.notificationCenter.pushNotificationManagement;
  const { platformId, platformModel, platformType = '' } = device;

  const remove = async (): Promise<void> => {
    setBusy(true);
    try {
      await Services.removeActiveDevice({ platformId });
      sheet.close(true);
    } catch (error) {
      setBusy(false);
      showFailure(error);
    }
  };

  return (
    <Sheet
      sheet={sheet}
      title={terminateDeviceTitle.replace('{0}', platformModel || platformType)}
      loading={isBusy}
      buttons={
        <SheetButtons
          title={terminating}
          onPress={() => void remove()}
          secondTitle={i18n.general.cancel}
          onSecondPress={sheet.dismiss}
        />
      }
    >
      <CustomText>{terminateDeviceDescription}</CustomText>
    </Sheet>
  );
}

/** True once the bank sends the phone no more messages. */
export const askToTerminate = (device: PushDevice) => openSheet(TerminateDeviceSheet, { device }).answer;
