import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { i18n } from '#/i18n';
import { CustomTextInput } from '#/kit/ui';
import { Services } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { IbanCalculatorScreen } from './IbanCalculatorScreen';

/** The number of digits in an IBAN after "IR". */
const LENGTH = 24;

export class CalculateDepositWithIban extends IbanCalculatorScreen {
  protected override readonly resultType = 'DEPOSIT';

  protected override getPrompt = (): string => i18n.listCalculate.enterIban;

  protected override isValid(): boolean {
    const { typed } = this.state;
    if (typed.length === LENGTH) return true;
    const { enterIban } = i18n.transfer.validation;
    this.showMistake(typed ? i18n.transferReport.ibanIsNotValid : enterIban);
    return false;
  }

  protected override async convert(): Promise<string | undefined> {
    this.setState({ result: undefined });
    const iban = `IR${this.state.typed}`;
    return (await Services.convertIbanToDepositNumber({ iban })).data.depositNumber;
  }

  private readonly typeIban = (text: string): void => {
    if (text.length > LENGTH) return;
    this.type(text);
    if (text.length === LENGTH) Keyboard.dismiss();
  };

  protected override renderInput(): ReactNode {
    return (
      <CustomTextInput
        type="iban"
        placeholder={i18n.transfer.ibanNumber}
        value={this.state.typed}
        onChangeText={this.typeIban}
        keyboardType="numeric"
        number
        icon={Icons.iBan}
      />
    );
  }
}
