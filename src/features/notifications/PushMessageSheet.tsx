import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { CustomButton, CustomButtonStyles, Sheet, type SheetProps } from '#/kit/ui';
import type { PushMessage } from '#/platform/notifications';
import { PushMessageView } from './PushMessageView';

interface Props extends SheetProps {
  readonly message: PushMessage;
  readonly time: number;
}

/** Shows a push message that the customer has tapped. The screen below stays as it was. */
export const PushMessageSheet = ({ sheet, message: { title, body }, time }: Props): ReactNode => (
  <Sheet
    sheet={sheet}
    title={i18n.notificationCenter.pushNotificationDetails}
    buttons={
      <CustomButton
        title={i18n.general.close}
        backgroundStyles={[CustomButtonStyles.secondary, CustomButtonStyles.fullWidth]}
        textStyles={CustomButtonStyles.textSecondary}
        onPress={sheet.dismiss}
      />
    }
  >
    <PushMessageView title={title} body={body} creationDate={time} />
  </Sheet>
);
