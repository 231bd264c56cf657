import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { ConfirmButtons, fact, FactList, openSheet, PanelContainer, Sheet, type SheetProps } from '#/kit/ui';
import type { Purchase } from '#/network/services/paymentServices';
import { Colors } from '#/theme/Colors';
import { Images } from '#/theme/Images';
import { amountFact } from '#/ui/facts/facts';

interface Props extends SheetProps<boolean> {
  readonly purchase: Purchase;
}

function PurchaseModal({ sheet, purchase }: Props): ReactNode {
  const { operator, mobileNumber, amount, appliedAmount, currency } = purchase;
  const { purchaseModalTitle, phoneNumberTitle, chargeAmountTitle, chargeAppliedAmount } = i18n.topUp;
  return (
    <Sheet
      sheet={sheet}
      title={`${purchaseModalTitle} ${operator?.title ?? ''}`}
      backgroundColor={Colors.screenBackgroundColor}
      buttons={<ConfirmButtons sheet={sheet} binds={false} />}
    >
      <PanelContainer hasMargin={false} hasShadow>
        <FactList
          look="bold"
          isSpacious
          facts={[
            fact(phoneNumberTitle, mobileNumber, Images.thirdParty[operator?.id ?? '']),
            amountFact(chargeAmountTitle, amount, currency),
            amountFact(chargeAppliedAmount, appliedAmount, currency),
          ]}
        />
      </PanelContainer>
    </Sheet>
  );
}

/** Shows a top-up as the bank has confirmed it, before it is paid. Resolves to whether the customer agrees. */
export const confirmPurchase = async (purchase: Purchase): Promise<boolean> =>
  (await openSheet(PurchaseModal, { purchase }).answer) ?? false;
