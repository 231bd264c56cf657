import { createRef, type ReactNode } from 'react';
import { Keyboard, View } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomIbanPicker,
  CustomLoanPicker,
  CustomTab,
  CustomText,
  FormScroll,
  PanelContainer,
  ScreenView,
} from '#/kit/ui';
import { BanksInfo, Latest, Services, StringUtils } from '#/kit/utils';
import { AmountInput } from '#/ui/inputs/AmountInput';
import { OwnerLine } from '#/ui/fields/OwnerLine';
import { themedStyles } from '#/ui/styles/themedStyles';
import { getBankName } from '#/utils/banks/bankName';
import { LoanPayment } from './LoanPayment';

interface Owner {
  readonly name?: string;
  readonly iban?: string;
  /** True if the bank knows no such loan, or hasn't answered. */
  readonly isUnknown?: boolean;
}

interface State {
  readonly loanPaymentType: 'LOANNUMBER' | 'IBAN';
  /** Who owns the loan whose number is in the field now. */
  readonly owner: Owner;
  readonly isLoading: boolean;
}

const TYPES = ['LOANNUMBER', 'IBAN'] as const;

/** Where the customer pays a loan, also of somebody else: at this bank by its number, at any other bank by its IBAN. */
export class PayScreen extends BaseScreen<object, State> {
  override state: State = { loanPaymentType: 'LOANNUMBER', owner: {}, isLoading: false };

  private readonly loanField = createRef<CustomLoanPicker>();
  private readonly ibanField = createRef<CustomIbanPicker>();
  private readonly amountFields = { LOANNUMBER: createRef<AmountInput>(), IBAN: createRef<AmountInput>() };
  private readonly payment = createRef<LoanPayment>();
  private readonly inquiries = new Latest();

  onLoanNumberChangeText = (text: string): void => {
    this.inquiries.drop();
    const isWhole = StringUtils.isLoanNumberFormat(text);
    this.setState({ owner: {}, isLoading: isWhole });
    if (isWhole) void this.getOwnerInfoByLoanNumber(text);
  };

  private async getOwnerInfoByLoanNumber(loanNumber: string): Promise<Owner> {
    const isWanted = this.inquiries.ask();
    const owner = await Services.getLoanOwnerInfo({ loanNumber }).then(
      ({ data }): Owner => {
        const [loan] = data.loansInfo ?? [];
        return loan ? { name: data.customerName, iban: loan.loanIban } : { isUnknown: true };
      },
      (): Owner => ({ isUnknown: true }),
    );
    if (isWanted()) this.setState({ owner, isLoading: false });
    return owner;
  }

  onPayButtonClick = async (): Promise<void> => {
    const { loanPaymentType } = this.state;
    const isIban = loanPaymentType === 'IBAN';
    const field = isIban ? this.ibanField.current : this.loanField.current;
    const value = StringUtils.convertNumbersToEnglish(field?.getValue().value ?? '');
    const amount = String(this.amountFields[loanPaymentType].current?.getValue() ?? '');
    const isWhole = isIban ? /^\d{24}$/.test(value) : StringUtils.isLoanNumberFormat(value);
    const wrongNumber = isIban
      ? i18n.calculateIban.exceptions.iban_info_not_available_error
      : i18n.exceptions.invalid_loan_number_error;
    if (!value || !amount) return this.showMistake(i18n.loan.validation.required);
    if (!isWhole) return this.showMistake(wrongNumber);
    if (!isIban && this.state.owner.isUnknown) {
      // Perhaps the bank's answer about the loan's owner just got lost, so ask once more.
      const owner = await this.veil(() => this.getOwnerInfoByLoanNumber(value));
      if (!owner) return;
      if (owner.isUnknown) return this.showMistake(wrongNumber);
    }
    this.payment.current?.start({
      loan: isIban ? `IR${value}` : value,
      amount,
      currency: System.getInstance().mivoServerConfigs.currencyCode,
      getOwnerName: isIban ? () => this.ibanField.current?.getValue().ownerName : () => this.state.owner.name,
    });
  };

  private readonly changeTab = (index: number): void => {
    Keyboard.dismiss();
    this.setState({ loanPaymentType: TYPES[index] ?? 'LOANNUMBER' });
  };

  private renderOwner(): ReactNode {
    const { owner, isLoading } = this.state;
    return (
      <OwnerLine
        loading={isLoading}
        name={owner.name}
        error={owner.isUnknown ? i18n.transfer.exceptions.invalid_loan_number_error : undefined}
        logo={owner.name ? BanksInfo.getByIban(owner.iban).logo : undefined}
      />
    );
  }

  override render(): ReactNode {
    const { loanNumber, iban, amount, pay, payScreenMessage } = i18n.loan;
    const bankName = getBankName();
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[{ text: pay, onPress: () => void this.onPayButtonClick() }]}
      >
        <FormScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <PanelContainer panelType="info">
            <CustomText kind="note" number>
              {StringUtils.replacePlaceholders(payScreenMessage, bankName)}
            </CustomText>
          </PanelContainer>
          <CustomTab useScrollView onTabPress={this.changeTab}>
            <Fields title={loanNumber}>
              <View>
                <CustomLoanPicker
                  ref={this.loanField}
                  required
                  definitionValues={{ PAID_LOAN: true, CONTACT_LOAN: true }}
                  onChange={this.onLoanNumberChangeText}
                />
                {this.renderOwner()}
              </View>
              <AmountInput ref={this.amountFields.LOANNUMBER} placeholder={amount} />
            </Fields>
            <Fields title={iban}>
              <CustomIbanPicker
                ref={this.ibanField}
                required
                ibanDetailInfo
                definitionValues={{ CONTACT_IBAN: true }}
              />
              <AmountInput ref={this.amountFields.IBAN} placeholder={amount} />
            </Fields>
          </CustomTab>
        </FormScroll>
        <LoanPayment ref={this.payment} />
      </ScreenView>
    );
  }
}

/** `title` is read by the tab view, as the label of the tab. */
const Fields = ({ children }: { readonly title: string; readonly children: ReactNode }): ReactNode => (
  <PanelContainer hasShadow style={styles.fields}>
    {children}
  </PanelContainer>
);

const styles = themedStyles(() => ({
  content: { paddingTop: 5 },
  fields: { marginTop: 15, gap: 15 },
}));
