import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/kit/ui';
import type { ReceivedCheque } from '#/network/apis/DigitalChequeApi';
import { Icons } from '#/theme/Icons';
import { ChequePage } from '../shared/ChequePage';
import { ChequeUtilsNavigations } from '../shared/ChequeUtilsNavigations';
import { ChequeOperation } from '../shared/enumerations';
import { InquiryTile } from '../shared/InquiryTile';
import { listOperations } from './listOperations';

interface Props {
  readonly cheque: ReceivedCheque;
}

const ANSWERS: readonly string[] = [ChequeOperation.ACCEPT, ChequeOperation.REJECT];

/** A received cheque, and all that can be done with it. */
export class ChequeSheetPreviewScreen extends BaseScreen<Props> {
  private readonly actions = listOperations(this, this.props.cheque);

  private renderInquiries(): ReactNode {
    const { sayadId } = this.props.cheque;
    const { showChequeTransfersChain, getChequeOwnerStatusAndGoToPage } = ChequeUtilsNavigations;
    return (
      <View style={styles.inquiries}>
        <InquiryTile
          icon={Icons.link.nested.outline}
          title={i18n.payCheque.mainMenuItems.TransfersChain.title}
          onPress={() => void showChequeTransfersChain(sayadId)}
        />
        <InquiryTile
          icon={Icons.cheque.chequeRegister}
          title={i18n.cheque.chequeCreditInquiry}
          onPress={() => void getChequeOwnerStatusAndGoToPage(sayadId)}
        />
      </View>
    );
  }

  override render(): ReactNode {
    const { cheque } = this.props;
    const isAsked = cheque.chequeAllowableOperations?.some((operation) => ANSWERS.includes(operation));
    return (
      <ChequePage
        screen={this}
        cheque={cheque}
        actions={this.actions}
        additions={isAsked ? { description: 'optional', agent: true } : undefined}
      >
        {this.renderInquiries()}
      </ChequePage>
    );
  }
}

const styles = StyleSheet.create({
  inquiries: { flexDirection: 'row', gap: 10, paddingHorizontal: 15, paddingBottom: 15 },
});
