import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { Animation, CustomText, openSheet, Sheet, SheetButtons, type SheetProps } from '#/kit/ui';
import { Constants } from '#/theme/Constants';
import { RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';

interface Refusal {
  readonly title: string;
  readonly sayadId: string;
  readonly reason: string;
}

const GiveBackRefusal = ({ sheet, title, sayadId, reason }: SheetProps & Refusal): ReactNode => (
  <Sheet
    sheet={sheet}
    title={title}
    buttons={<SheetButtons title={i18n.general.close} onPress={sheet.dismiss} />}
  >
    <Animation source={AnimationsLottie.unsuccessful} loop={false} style={styles.mark} />
    <CustomText fontWeight="bold" style={styles.reason}>
      {reason}
    </CustomText>
    <RowDetailItemComponent
      title={i18n.payCheque.screens.transfer.sayadId}
      text={Constants.LTR_CHAR + sayadId}
    />
  </Sheet>
);

/** Tells the customer why the bank refused to give the cheque back. */
export const tellGiveBackRefusal = (refusal: Refusal): void => void openSheet(GiveBackRefusal, refusal);

const styles = StyleSheet.create({
  mark: { alignSelf: 'center', width: 80, height: 80 },
  reason: { marginVertical: 15, textAlign: 'center' },
});
