import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { CustomTextInput } from '#/kit/ui';
import { Services } from '#/kit/utils';
import { isRefusal } from '#/network/ServiceCallError';
import { IbanCalculatorScreen } from './IbanCalculatorScreen';

const LENGTH = 16;

export class CalculateIbanWithCard extends IbanCalculatorScreen {
  protected override readonly resultType = 'IBAN';

  protected override getPrompt = (): undefined => undefined;

  protected override isValid(): boolean {
    const { enterCard, cardIsNotValid } = i18n.transfer.validation;
    const { typed } = this.state;
    if (typed.length === LENGTH) return true;
    this.showMistake(typed ? cardIsNotValid : enterCard);
    return false;
  }

  protected override async convert(): Promise<string | undefined> {
    const cardPan = this.state.typed;
    const { data } = await Services.convertTraditionalNumberToIban({ cardPan });
    return data.ibanNumber;
  }

  /** The bank's error message speaks of account numbers in general, so show one about card numbers. */
  protected override explain(error: unknown): void {
    const isWrongCard = isRefusal(error, 'invalid_traditional_number_error');
    if (isWrongCard) this.showError(i18n.calculateIban.exceptions.invalid_card_error);
    else super.explain(error);
  }

  protected override renderInput(): ReactNode {
    return (
      <CustomTextInput
        type="card"
        placeholder={i18n.receipt.params.PAN}
        value={this.state.typed}
        onChangeText={(text, digits = text) => this.type(digits)}
        maxLength={LENGTH}
        keyboardType="numeric"
        number
      />
    );
  }
}
