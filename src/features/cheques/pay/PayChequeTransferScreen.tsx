import { createRef, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, CustomTextInput, FormScroll, ScreenView } from '#/kit/ui';
import type { ChequeRecord } from '#/network/apis/DigitalChequeApi';
import { confirmTransfer } from './nextSteps';
import { TermsForm } from './TermsForm';

/** The form to pass a cheque on to others. */
export class PayChequeTransferScreen extends BaseScreen<{ readonly cheque: ChequeRecord }> {
  private readonly terms = createRef<TermsForm>();

  private readonly goOn = async (): Promise<void> => {
    Keyboard.dismiss();
    const cheque = await this.terms.current?.complete(this.props.cheque);
    if (cheque) confirmTransfer(this, cheque);
  };

  override render(): ReactNode {
    const { sayadId } = this.props.cheque;
    const texts = i18n.payCheque.screens.transfer;
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[{ text: texts.continue, onPress: () => void this.goOn() }]}
      >
        <FormScroll>
          <TermsForm ref={this.terms} sayadId={sayadId}>
            <CustomTextInput placeholder={texts.sayadId} number editable={false} value={sayadId} />
          </TermsForm>
        </FormScroll>
      </ScreenView>
    );
  }
}
