import type { ReactNode } from 'react';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { CustomText, openSheet, Sheet, SheetButtons, type SheetProps } from '#/kit/ui';
import { fillNote } from '../fillNote';
import { modeOf } from '../roads';

interface UserSignUpInformModalProps extends SheetProps<'goOn' | 'leave'> {
  readonly title: string;
  /** A text with placeholders for the bank, the channel and the action. */
  readonly userSignUpInformActionNote: string;
}

/**
 * Tells the customer that he needs a sign-up instead of a new password, or the other way round. The app has already
 * switched to it.
 */
function UserSignUpInformModal({
  sheet,
  title,
  userSignUpInformActionNote,
}: UserSignUpInformModalProps): ReactNode {
  const { selectedChannelTitle: channel = '' } = System.getInstance();
  const action = modeOf();
  return (
    <Sheet
      sheet={sheet}
      title={title}
      draggable={false}
      onBack={sheet.dismiss}
      buttons={
        <SheetButtons
          title={action}
          onPress={() => sheet.close('goOn')}
          secondTitle={i18n.general.cancel}
          onSecondPress={() => sheet.close('leave')}
        />
      }
    >
      <CustomText style={{ lineHeight: 30 }}>
        {fillNote(userSignUpInformActionNote, action, channel)}
      </CustomText>
    </Sheet>
  );
}

export const tellOfOtherRoad = (title: string, userSignUpInformActionNote: string) =>
  openSheet(UserSignUpInformModal, { title, userSignUpInformActionNote }).answer;
