import { createRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, Order, PanelContainer, ScreenView } from '#/kit/ui';
import { IntegratedReceiptTypes } from '#/models/IntegratedReceiptTypes';
import type { Proofs } from '#/models/PaymentInfo';
import { Apis } from '#/network/Apis';
import type { DepositProduct } from '#/network/apis/AccountApi';
import { reachByKeys } from '#/platform/reachByKeys';
import { AmountView } from '#/security/payment/AmountView';
import { statementOf } from '#/security/payment/doubt';
import { DetailRows } from '#/ui/lists/RowDetailItemComponent';
import { PageContent } from '#/ui/styles/pageContent';
import { ConsentLock } from '../ConsentLock';
import type { OpenDepositRequest } from './depositProducts';

interface Props {
  readonly depositItem: DepositProduct;
  readonly requestData: OpenDepositRequest;
  readonly branchName?: string;
  /** The number of the deposit that gets the interest, or a text that says that the new deposit itself gets it. */
  readonly interestToDepositNumber: string;
}

/** The customer confirms that he wants to open a deposit. */
export class VerifyScreen extends BaseScreen<Props> {
  private readonly lock = createRef<ConsentLock>();

  private readonly inaugurateDeposit = (constraints?: Proofs): Order => {
    const { depositItem, requestData, branchName } = this.props;
    const { withdrawableDeposit: payer } = requestData;
    const command = Apis.account.inaugurateDeposit({ ...requestData, ...(constraints && { constraints }) });
    return new Order(command, {
      trace: { place: payer ? statementOf(payer) : undefined },
      receipt: ({ depositNumber = '' }) => ({
        title: i18n.accountInfoScreen.openDeposit.openDepositTitle,
        receiptType: IntegratedReceiptTypes.OPEN_DEPOSIT,
        receiptInfo: {
          depositNumber,
          depositType: depositItem.depositTypeName,
          balance: requestData.withdrawableAmount,
          withdrawFrom: requestData.withdrawableDeposit,
          branch: branchName,
          currency: depositItem.currency,
        },
      }),
    });
  };

  private readonly confirm = (): void => {
    const { withdrawableDeposit, withdrawableAmount } = this.props.requestData;
    void this.lock.current?.carryOut({
      preview: Apis.account.inaugurateDepositPreview,
      serviceInfo: {
        source: { type: 'DEPOSIT', value: withdrawableDeposit },
        amount: withdrawableAmount,
        type: 'INAUGURATE_DEPOSIT',
      },
      writeOrder: this.inaugurateDeposit,
    });
  };

  private getRows(): readonly (readonly [string, string | undefined])[] {
    const { depositItem, requestData, branchName, interestToDepositNumber } = this.props;
    const { withdrawableDeposit, investmentDeposit } = requestData;
    const texts = i18n.accountInfoScreen.openDeposit;
    return [
      [texts.branch, branchName || '-'],
      [texts.depositType, depositItem.depositTypeName || '-'],
      [texts.withdrawFrom, withdrawableDeposit],
      [texts.interestToDepositNumber, investmentDeposit && interestToDepositNumber],
      [
        texts.interestSettlementDay,
        investmentDeposit && `${investmentDeposit.interestSettlementDay}${i18n.general.om}`.trim(),
      ],
    ];
  }

  override render(): ReactNode {
    const { confirm, back } = i18n.general;
    const { depositItem, requestData } = this.props;
    const { confirmation, confirmationOfDeposit, openDepositAmount } = i18n.accountInfoScreen.openDeposit;
    return (
      <ScreenView
        title={confirmation}
        paddingHorizontal={0}
        footerButtons={[
          { text: confirm, onPress: this.confirm },
          { text: back, style: 'secondary', onPress: () => this.navigationPop() },
        ]}
      >
        <ScrollView
          ref={reachByKeys}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          <AmountView
            label={openDepositAmount}
            amount={String(requestData.withdrawableAmount)}
            currency={depositItem.currency}
          />
          <PanelContainer hasMargin={false} hasShadow>
            <CustomText kind="heading" fontWeight="bold">
              {confirmationOfDeposit}
            </CustomText>
            <DetailRows rows={this.getRows()} />
          </PanelContainer>
        </ScrollView>
        <ConsentLock ref={this.lock} />
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  content: PageContent,
});
