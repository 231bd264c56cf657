import { createRef, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, CustomTextInput, FormScroll, ScreenView } from '#/kit/ui';
import type { ChequeRecord } from '#/network/apis/DigitalChequeApi';
import { issueCheque } from '../shared/chequeOrders';
import { isSayadId, SAYAD_ID_LENGTH } from '../shared/sayadId';
import { showCheque } from '../shared/showCheque';
import { TermsForm } from './TermsForm';
import { WorthFields } from './WorthFields';

type Props = Pick<ChequeRecord, 'chequeMedia' | 'serialNumber' | 'seriesNumber' | 'depositNumber'> & {
  readonly sayadId?: string;
};

/**
 * The form to write a paper cheque. It doesn't begin with the customer's own note about the sheet, since the receivers
 * read the description.
 */
export class PayChequeRegisterScreen extends BaseScreen<Props, { readonly sayadId: string }> {
  override state = { sayadId: this.props.sayadId ?? '' };

  private readonly worth = createRef<WorthFields>();
  private readonly terms = createRef<TermsForm>();

  /**
   * What is known about the sheet from which the customer opened this form. Nothing, once he has typed the number of
   * another sheet.
   */
  private get sheet(): Omit<Props, 'sayadId'> {
    const { sayadId, chequeMedia, serialNumber, seriesNumber, depositNumber } = this.props;
    return this.state.sayadId === sayadId
      ? { chequeMedia, serialNumber, seriesNumber, depositNumber }
      : { chequeMedia };
  }

  private readonly goOn = async (): Promise<void> => {
    Keyboard.dismiss();
    const { sayadId } = this.state;
    if (!isSayadId(sayadId)) {
      const { pleaseFillRequiredFields } = i18n.payCheque.validations;
      const mistake = sayadId ? i18n.cheque.invalidSayadId : pleaseFillRequiredFields;
      this.showMistake(mistake, i18n.payCheque.screens.transfer.sayadId);
      return;
    }
    const worth = this.worth.current?.complete();
    const cheque = worth && (await this.terms.current?.complete({ ...this.sheet, sayadId, ...worth }));
    if (!cheque) return;
    const { title, confirmAndProceed } = i18n.payCheque.screens.register;
    showCheque(this, title, {
      cheque,
      isGiven: true,
      actions: [{ title: confirmAndProceed, write: () => issueCheque(cheque) }],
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
              onChangeText={(text) => this.setState({ sayadId: text })}
            />
            <WorthFields ref={this.worth} />
          </TermsForm>
        </FormScroll>
      </ScreenView>
    );
  }
}
