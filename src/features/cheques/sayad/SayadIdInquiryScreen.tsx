import type { ReactNode } from 'react';
import { Keyboard, ScrollView } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, ScreenView } from '#/kit/ui';
import { AppConstants } from '#/kit/utils';
import { ChequeUtils } from '../shared/ChequeUtils';
import { ChequeUtilsNavigations } from '../shared/ChequeUtilsNavigations';
import { isSayadId } from '../shared/sayadId';
import { SayadIdField } from '../shared/SayadIdField';

interface Props {
  /** What the customer wants to know about the cheque: one of `CHEQUE.INQUIRY`. */
  readonly inquiryType: string;
  readonly sayadId?: string;
}

const { INQUIRY_TYPE_REGISTER, INQUIRY_TRANSFERS_CHAIN, INQUIRY_TYPE_SIGNER_INQUIRY } =
  AppConstants.CHEQUE.INQUIRY;

const INQUIRIES: Readonly<Record<string, ((sayadId: string) => Promise<void>) | undefined>> = {
  [INQUIRY_TYPE_REGISTER]: (sayadId) => ChequeUtils.registerChequeSheet({ sayadId }),
  [INQUIRY_TRANSFERS_CHAIN]: ChequeUtilsNavigations.showChequeTransfersChain,
  [INQUIRY_TYPE_SIGNER_INQUIRY]: ChequeUtilsNavigations.getChequeOwnerStatusAndGoToPage,
};

/** Asks for the Sayad ID of any cheque, and opens what the bank knows about it. */
export class SayadIdInquiryScreen extends BaseScreen<Props, { readonly sayadId: string }> {
  override state = { sayadId: this.props.sayadId ?? '' };

  private readonly submitSayadId = (): void => {
    Keyboard.dismiss();
    const { sayadId } = this.state;
    if (isSayadId(sayadId)) void INQUIRIES[this.props.inquiryType]?.(sayadId);
    else this.showMistake(i18n.cheque.invalidSayadId);
  };

  override render(): ReactNode {
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[{ text: i18n.general.continue, onPress: this.submitSayadId }]}
      >
        <ScrollView keyboardShouldPersistTaps="handled">
          <SayadIdField value={this.state.sayadId} onChange={(sayadId) => this.setState({ sayadId })} />
        </ScrollView>
      </ScreenView>
    );
  }
}
