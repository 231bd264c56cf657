import type { ReactNode } from 'react';
import { Image, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { ConfirmButtons, fact, FactList, openSheet, Sheet, type SheetProps } from '#/kit/ui';
import { Images } from '#/theme/Images';
import { amountFact, factIfAny } from '#/ui/facts/facts';
import { areLettersLarge } from '#/ui/styles/grown';

export interface CashOrder {
  readonly title: string;
  readonly amount: string;
  readonly depositNumber: string;
  /** The number of the person who withdraws the cash; unset if it is the customer himself. */
  readonly mobileNumber?: string;
}

interface Props extends SheetProps<boolean> {
  readonly order: CashOrder;
}

function RequestPreview({ sheet, order }: Props): ReactNode {
  const { title, amount, depositNumber, mobileNumber } = order;
  const texts = i18n.cardlessCash;
  return (
    <Sheet sheet={sheet} title={texts.confirmRegister} buttons={<ConfirmButtons sheet={sheet} binds />}>
      {!areLettersLarge() && (
        <Image source={Images.modalImages.sendReceipt} resizeMode="contain" style={styles.picture} />
      )}
      <FactList
        look="bold"
        isSpacious
        facts={[
          fact(texts.title, title),
          factIfAny(texts.receiverMobileNumber, mobileNumber),
          amountFact(texts.amount, amount),
          fact(i18n.billPaymentScreen.fromDeposit, depositNumber),
        ]}
      />
    </Sheet>
  );
}

/** Shows the request, and resolves to whether the customer has confirmed it. */
export const confirmRequest = async (order: CashOrder): Promise<boolean> =>
  (await openSheet(RequestPreview, { order }).answer) ?? false;

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: 100, height: 100, marginBottom: 15 },
});
