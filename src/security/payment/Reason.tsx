import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import type { TransferReason } from '#/models/Transfer';
import { Constants } from '#/theme/Constants';
import { BaseComponent } from '#/ui/base/BaseComponent';
import { CustomText } from '#/ui/basics/CustomText';
import { PanelContainer } from '#/ui/basics/PanelContainer';
import { ReasonItem } from './ReasonItem';

export interface ReasonProps {
  readonly reasons: readonly TransferReason[];
  readonly onItemPress: (reason: TransferReason) => void;
}

/** The list from which the customer chooses the reason for a transfer. */
export class Reason extends BaseComponent<ReasonProps> {
  private selectedIndex?: number;
  private readonly rows: (ReasonItem | null)[] = [];

  private readonly select = (index: number, reason: TransferReason): void => {
    if (index === this.selectedIndex) return;
    if (this.selectedIndex !== undefined) this.rows[this.selectedIndex]?.deSelect();
    this.selectedIndex = index;
    this.props.onItemPress(reason);
  };

  override render(): ReactNode {
    const { reasons } = this.props;
    const { selectTransferReason, selectDepositTtoDepositReason } = i18n.transfer;
    return (
      <View style={styles.block}>
        <PanelContainer panelType="info">
          <CustomText kind="caption">
            {reasons.length > 1 ? selectTransferReason : selectDepositTtoDepositReason}
          </CustomText>
        </PanelContainer>
        <ScrollView nestedScrollEnabled contentContainerStyle={styles.list}>
          {reasons.map((reason, index) => (
            <ReasonItem
              key={index}
              ref={(row) => {
                this.rows[index] = row;
              }}
              isTransfer
              index={index}
              reason={reason}
              itemCount={reasons.length}
              onPress={this.select}
            />
          ))}
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  block: { height: Constants.screenHeight / 2 },
  list: { paddingHorizontal: Constants.viewPadding },
});
