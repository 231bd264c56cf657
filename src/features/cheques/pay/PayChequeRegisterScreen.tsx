import { createRef, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, CustomDatePicker, CustomTextInput, FormScroll, ScreenView } from '#/kit/ui';
import { DateUtils } from '#/kit/utils';
import type { ChequeRecord } from '#/network/apis/DigitalChequeApi';
import { AmountInput } from '#/ui/inputs/AmountInput';
import { issueCheque, registerDigitalCheque } from '../shared/chequeOrders';
import { ChequeMedia } from '../shared/enumerations';
import { showCheque } from './nextSteps';
import { isSayadId, SAYAD_ID_LENGTH } from '../shared/sayadId';
import { TermsForm } from './TermsForm';

type Props = Pick<ChequeRecord, 'chequeMedia' | 'serialNumber' | 'seriesNumber' | 'depositNumber'> & {
  readonly sayadId?: string;
};

/** Writes a cheque. */
export class PayChequeRegisterScreen extends BaseScreen<Props, { readonly sayadId: string }> {
  override state = { sayadId: this.props.sayadId ?? '' };

  private readonly amount = createRef<AmountInput>();
  private readonly dueDate = createRef<CustomDatePicker>();
  private readonly terms = createRef<TermsForm>();

  /** What is known of the sheet from which he has come, unless he has typed the number of another one. */
  private get sheet(): Omit<Props, 'sayadId'> {
    const { sayadId, chequeMedia, serialNumber, seriesNumber, depositNumber } = this.props;
    return this.state.sayadId === sayadId
      ? { chequeMedia, serialNumber, seriesNumber, depositNumber }
      : { chequeMedia };
  }

  private readonly goOn = async (): Promise<void> => {
    Keyboard.dismiss();
    const { sayadId } = this.state;
    const amount = this.amount.current?.getValue();
    const dueDate = this.dueDate.current?.getValue().value;
    if (!sayadId || !amount || !dueDate) {
      this.showMistake(i18n.payCheque.validations.pleaseFillRequiredFields);
      return;
    }
    if (!isSayadId(sayadId)) {
      this.showMistake(i18n.cheque.invalidSayadId, i18n.payCheque.screens.transfer.sayadId);
      return;
    }
    if (DateUtils.getDaysUntil(dueDate, DateUtils.toBankDay(Date.now())) < 0) {
      this.showMistake(i18n.payCheque.validations.dateIsOver, i18n.cheque.issueDate);
      return;
    }
    const cheque = await this.terms.current?.complete({ ...this.sheet, sayadId, amount, dueDate });
    if (!cheque) return;
    const { register, approveOrDeny } = i18n.payCheque.screens;
    const { title, confirmAndProceed } = register;
    const { approveCheque } = approveOrDeny;
    showCheque(this, title, {
      cheque,
      actions: [
        cheque.chequeMedia === ChequeMedia.DIGITAL
          ? { title: approveCheque, isSigned: true, write: () => registerDigitalCheque(cheque) }
          : { title: confirmAndProceed, write: () => issueCheque(cheque) },
      ],
    });
  };

  override render(): ReactNode {
    const { sayadId } = this.state;
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[{ text: i18n.general.continue, onPress: () => void this.goOn() }]}
      >
        <FormScroll>
          <TermsForm ref={this.terms} sayadId={sayadId}>
            <CustomTextInput
              placeholder={i18n.payCheque.screens.transfer.sayadId}
              required
              number
              keyboardType="numeric"
              value={sayadId}
              maxLength={SAYAD_ID_LENGTH}
              // Only the sheets of a digital book are digital.
              editable={this.props.chequeMedia !== ChequeMedia.DIGITAL}
              onChangeText={(text) => this.setState({ sayadId: text })}
            />
            <AmountInput ref={this.amount} placeholder={i18n.payCheque.chequeAmount} />
            <CustomDatePicker ref={this.dueDate} placeholder={i18n.cheque.issueDate} required />
          </TermsForm>
        </FormScroll>
      </ScreenView>
    );
  }
}
