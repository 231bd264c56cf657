import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, EmptyListResult, PanelContainer, ScreenView } from '#/kit/ui';
import type { ChainLink } from '#/network/apis/DigitalChequeApi';
import { Constants } from '#/theme/Constants';
import { RowDetailItemComponent, RowsPanel } from '#/ui/lists/RowDetailItemComponent';
import { ChequeTransfersChain } from '../shared/ChequeTransfersChain';

interface Props {
  readonly sayadId: string;
  readonly chequeTransfersChainList: readonly ChainLink[];
}

/** Shows who has held a cheque, one after the other. */
export class TransferChainScreen extends BaseScreen<Props> {
  override render(): ReactNode {
    const { sayadId, chequeTransfersChainList: chain } = this.props;
    const { chequeNumber, SayadTransfersChain } = i18n.payCheque;
    return (
      <ScreenView paddingHorizontal={0}>
        <ScrollView contentContainerStyle={styles.content}>
          <RowsPanel>
            <RowDetailItemComponent title={chequeNumber} text={Constants.LTR_CHAR + sayadId} />
          </RowsPanel>
          <CustomText accessibilityRole="header" fontWeight="bold" style={styles.title}>
            {SayadTransfersChain}
          </CustomText>
          {chain.length ? (
            <PanelContainer hasShadow>
              <ChequeTransfersChain ChequeTransfersChainList={chain} />
            </PanelContainer>
          ) : (
            <EmptyListResult removeMargin message={i18n.transfer.transfersInfo.emptyText} />
          )}
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  content: { paddingTop: 5 },
  title: { marginBottom: 10, marginHorizontal: 15 },
});
