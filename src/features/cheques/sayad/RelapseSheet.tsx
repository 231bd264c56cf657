import type { ReactNode } from 'react';
import { Image, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, openSheet, Sheet, SheetButtons, type SheetProps, useSheetLock } from '#/kit/ui';
import type { ChequeRecord } from '#/network/apis/DigitalChequeApi';
import { Images } from '#/theme/Images';
import { relapseCheque, type ShowAnew } from '../shared/chequeOrders';

interface Props extends SheetProps {
  readonly cheque: ChequeRecord;
  readonly showAnew: ShowAnew;
}

function RelapseSheet({ sheet, cheque, showAnew }: Props): ReactNode {
  const lock = useSheetLock(sheet);
  const showPage: ShowAnew = (present) => {
    sheet.dismiss();
    showAnew(present);
  };
  const { relapse, relapseChequeConfirmText } = i18n.payCheque.screens.preview;
  return (
    <Sheet
      sheet={sheet}
      title={relapse}
      loading={lock.isLocked}
      draggable={!lock.isLocked}
      buttons={
        <SheetButtons
          title={relapse}
          onPress={() => void lock.carryOut(() => relapseCheque(cheque, showPage))}
          secondTitle={i18n.general.cancel}
          onSecondPress={sheet.dismiss}
        />
      }
    >
      <Image aria-hidden source={Images.cheque.relapse} resizeMode="contain" style={styles.picture} />
      <CustomText style={styles.question}>{relapseChequeConfirmText.trim()}</CustomText>
    </Sheet>
  );
}

/** Asks the customer whether to take back a cheque that waits at the bank for its due date, then does it. */
export const relapse = (cheque: ChequeRecord, showAnew: ShowAnew): void =>
  void openSheet(RelapseSheet, { cheque, showAnew });

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: 120, height: 120 },
  question: { marginVertical: 15, textAlign: 'center' },
});
