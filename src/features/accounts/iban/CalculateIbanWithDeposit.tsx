import { createRef, type ReactNode } from 'react';
import { i18n } from '#/i18n';
import { DepositInput } from '#/kit/ui';
import { Services } from '#/kit/utils';
import { IbanCalculatorScreen } from './IbanCalculatorScreen';

export class CalculateIbanWithDeposit extends IbanCalculatorScreen {
  protected override readonly resultType = 'IBAN';
  private readonly input = createRef<DepositInput>();

  protected override getPrompt = (): string => i18n.listCalculate.enterDeposit;

  protected override isValid = (): boolean => this.input.current?.isValid() ?? false;

  protected override async convert(): Promise<string | undefined> {
    const depositNumber = this.input.current?.getValue();
    const { data } = await Services.convertTraditionalNumberToIban({ depositNumber });
    return data.ibanNumber;
  }

  protected override renderInput = (): ReactNode => (
    <DepositInput
      ref={this.input}
      onDepositNumberCompleted={this.type}
      setDepositInfo={() => this.type('')}
    />
  );
}
