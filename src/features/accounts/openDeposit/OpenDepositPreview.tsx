import { createRef, type ReactNode } from 'react';
import { Keyboard, View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomText,
  DepositPicker,
  FormScroll,
  Icon,
  PanelContainer,
  ScreenView,
} from '#/kit/ui';
import { DepositUtils } from '#/kit/utils';
import type { DepositProduct } from '#/network/apis/AccountApi';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { CustomBranchPicker } from '#/ui/fields/CustomBranchPicker';
import { AmountInput } from '#/ui/inputs/AmountInput';
import { RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import { themedStyles } from '#/ui/styles/themedStyles';
import { getCurrencyName } from '#/utils/text/amounts';
import { PageContent } from '#/ui/styles/pageContent';
import { describeDuration, describeMinimum, payerOf, writeRequest } from './depositProducts';
import { InterestPanel } from './InterestPanel';
import { SignaturePanel } from './SignaturePanel';

/** The form to open a deposit. */
export class OpenDepositPreview extends BaseScreen<
  { readonly depositItem: DepositProduct },
  { readonly isFree: boolean }
> {
  /** True when the customer doesn't have to pay anything in. */
  override state = { isFree: !this.props.depositItem.minimumApplicableAmount };

  private readonly amount = createRef<AmountInput>();
  private readonly branch = createRef<CustomBranchPicker>();
  private readonly payer = createRef<DepositPicker>();
  private readonly interest = createRef<InterestPanel>();
  private readonly signature = createRef<SignaturePanel>();
  private readonly source = payerOf(this.props.depositItem);

  private readonly confirm = (): void => {
    Keyboard.dismiss();
    const { depositItem } = this.props;
    const { branchCode = '', branchName } = this.branch.current?.getValue() ?? {};
    const { value: payer = '' } = this.payer.current?.getValue() ?? {};
    const investment = this.interest.current?.getValue();
    const requestData = writeRequest(depositItem, {
      amount: this.amount.current?.getValue() ?? '',
      branchCode,
      payer: DepositUtils.getDepositObjectByDepositNumber(payer),
      signature: this.signature.current?.getValue(),
      investment,
    });
    if ('length' in requestData) {
      this.showMistake(...requestData);
      return;
    }
    this.navigateTo({
      screenName: ScreensName.accountInfo.openDepositVerifyScreen,
      passProps: {
        depositItem,
        requestData,
        branchName,
        interestToDepositNumber:
          investment?.interestToDepositNumber ?? i18n.accountInfoScreen.openDeposit.depositOpening,
      },
    });
  };

  private renderProduct(): ReactNode {
    const { depositItem } = this.props;
    const texts = i18n.accountInfoScreen.openDeposit;
    const rows = [
      [texts.depositType, depositItem.depositTypeName || '-'],
      [texts.currency, getCurrencyName(depositItem.currency)],
      [texts.duration, describeDuration(depositItem)],
      [texts.minimumAmountForOpeningDeposit, describeMinimum(depositItem)],
      [texts.withdrawalStatus, depositItem.withdrawable ? texts.withdrawable : texts.nonwithdrawable],
      [texts.depositStatus, depositItem.transferable ? texts.transferable : texts.nontransferable],
    ] as const;
    return (
      <PanelContainer hasMargin={false} hasShadow>
        <CustomText kind="heading" fontWeight="bold">
          {texts.depositDetail}
        </CustomText>
        {rows.map(([title, text]) => (
          <RowDetailItemComponent key={title} title={title} text={text} />
        ))}
      </PanelContainer>
    );
  }

  private renderPayment(): ReactNode {
    const { minimumApplicableAmount, currency } = this.props.depositItem;
    const { info, withdrawalFromDeposit } = i18n.accountInfoScreen.openDeposit;
    return (
      <PanelContainer hasMargin={false} hasShadow>
        <View style={styles.fields}>
          <AmountInput
            ref={this.amount}
            placeholder={i18n.transfer.amount}
            defaultValue={String(minimumApplicableAmount ?? 0)}
            currency={currency}
            isWhole
            // Accept 0 here. If it is less than the minimum, the customer gets a message that says so.
            mayBeNothing
            onChange={(amount) => this.setState({ isFree: !minimumApplicableAmount && amount === '0' })}
          />
          <View style={styles.hint}>
            <Icon icon={Icons.infoBorder} size={16} color={CustomerColors.primaryShade} />
            <CustomText kind="note" quiet style={styles.hintText}>
              {info}
            </CustomText>
          </View>
          <CustomBranchPicker ref={this.branch} showVisitableBranches required />
          <DepositPicker
            ref={this.payer}
            placeholder={withdrawalFromDeposit}
            required={!this.state.isFree}
            filter={this.source}
          />
        </View>
      </PanelContainer>
    );
  }

  override render(): ReactNode {
    const { confirm, back } = i18n.general;
    const { profitableDeposit, currency } = this.props.depositItem;
    return (
      <ScreenView
        title={i18n.accountInfoScreen.openDeposit.completeInformation}
        paddingHorizontal={0}
        useKeyboardAvoidingView
        footerButtons={[
          { text: confirm, onPress: this.confirm },
          { text: back, style: 'secondary', onPress: () => this.navigationPop() },
        ]}
      >
        <FormScroll contentContainerStyle={styles.content}>
          {this.renderProduct()}
          {this.renderPayment()}
          {profitableDeposit && <InterestPanel ref={this.interest} currency={currency} />}
          <SignaturePanel ref={this.signature} />
        </FormScroll>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  content: { ...PageContent, gap: 15 },
  fields: { gap: 10 },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  hintText: { flex: 1 },
}));
