import { createRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, CustomShare, CustomText, PanelContainer, ScreenView } from '#/kit/ui';
import type { DepositedChequeRecord } from '#/network/apis/ChequeApi';
import { Icons } from '#/theme/Icons';
import { RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import { describeDeposited, writeMessage } from './depositedCheque';
import { StatusBadges } from './StatusBadges';

const Facts = ({ cheque }: { readonly cheque: DepositedChequeRecord }): ReactNode =>
  describeDeposited(cheque).map(([label, value]) => (
    <RowDetailItemComponent key={label} title={label} text={value} />
  ));

/** Everything about one cheque that the customer has handed in to the bank for collection. */
export class TransferredChequeDetail extends BaseScreen<{ readonly item: DepositedChequeRecord }> {
  private readonly share = createRef<CustomShare>();

  private readonly drawPicture = (): ReactNode => {
    const { item } = this.props;
    return (
      <PanelContainer style={styles.picture}>
        <CustomText kind="heading" fontWeight="bold">
          {i18n.cheque.chequeDetailReceipt}
        </CustomText>
        <Facts cheque={item} />
        <StatusBadges cheque={item} showsMedia={false} />
      </PanelContainer>
    );
  };

  override render(): ReactNode {
    const { item } = this.props;
    return (
      <ScreenView
        title={i18n.cheque.chequeDetail}
        paddingHorizontal={0}
        topBarActionButtons={[
          {
            icon: Icons.generalMedium.share,
            tooltip: i18n.share.share,
            onPress: () => this.share.current?.show(),
          },
        ]}
      >
        <ScrollView contentContainerStyle={styles.content}>
          <PanelContainer hasShadow style={styles.facts}>
            <Facts cheque={item} />
            <StatusBadges cheque={item} />
          </PanelContainer>
        </ScrollView>
        <CustomShare
          ref={this.share}
          imageContent={this.drawPicture}
          textContent={() => writeMessage(item)}
        />
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  content: { paddingTop: 5 },
  facts: { gap: 8, paddingTop: 3 },
  picture: { marginTop: 15, gap: 8 },
});
