import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, DepositPicker, ScreenView } from '#/kit/ui';
import { DepositUtils, Latest, Services } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import type { DepositRecord } from '#/models/DepositRecord';
import type { AllowedDeposit } from '#/network/services/cardServices';
import { CardSliderItem } from '#/ui/accounts/CardSliderItem';
import { PageContent } from '#/ui/styles/pageContent';

interface Props {
  readonly cardItem: CardRecord;
  /** The deposits that the card may use instead of its present one. */
  readonly filteredDeposits?: readonly AllowedDeposit[];
  /** The deposit that the card uses now. */
  readonly mainDeposit?: readonly AllowedDeposit[];
}

interface State {
  readonly chosen?: DepositRecord;
  readonly isLoading: boolean;
}

const { changeMainDepositOfCardPreview, changeCardsMainDepositConfirm } = ScreensName.accountInfo;

/** The customer chooses another deposit for his card. */
export class ChangeCardsMainDepositScreen extends BaseScreen<Props, State> {
  override state: State = { isLoading: false };

  private readonly offered = (this.props.filteredDeposits ?? []).flatMap(({ depositNumber }) =>
    DepositUtils.filterDeposits(DepositUtils.getDepositsFromCache().data, { depositNumber }),
  );

  private readonly inquiries = new Latest();

  /** Ignores a commission that is still being loaded, since it belongs to the deposit chosen before. */
  private readonly choose = (chosen?: DepositRecord): void => {
    this.inquiries.drop();
    this.setState({ chosen, isLoading: false });
  };

  getCommissionPreview = async (): Promise<void> => {
    const { cardItem } = this.props;
    const newDepositNumber = this.state.chosen?.depositNumber;
    if (!newDepositNumber || this.state.isLoading) return;
    const isWanted = this.inquiries.ask();
    this.setState({ isLoading: true });
    try {
      const { data } = await Services.changeCardMainDepositCommissionPreview({
        pan: cardItem.pan,
        newDepositNumber,
      });
      if (isWanted() && !this.isClosed) this.goOn(newDepositNumber, data.commissionAmount);
    } catch (error) {
      if (isWanted()) this.showFailure(error);
    } finally {
      if (isWanted()) this.setState({ isLoading: false });
    }
  };

  private goOn(
    depositNumber: string,
    commission?: { readonly value: number; readonly currency: string },
  ): void {
    const { cardItem } = this.props;
    const { value: commissionAmount = 0, currency: commissionCurrency } = commission ?? {};
    const { changingTheMainDepositOfTheCard, finalConfirm } = i18n.accountInfoScreen;
    if (commissionAmount > 0) {
      this.navigateTo({
        screenName: changeMainDepositOfCardPreview,
        title: changingTheMainDepositOfTheCard,
        passProps: { cardItem, selectedDeposit: depositNumber, commissionAmount, commissionCurrency },
      });
    } else {
      this.navigateTo({
        screenName: changeCardsMainDepositConfirm,
        title: finalConfirm,
        passProps: { cardItem, newCardDeposit: depositNumber },
      });
    }
  }

  override render(): ReactNode {
    const { cardItem, mainDeposit } = this.props;
    const { chosen, isLoading } = this.state;
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[
          {
            text: i18n.general.continue,
            disable: !chosen,
            loading: isLoading,
            onPress: () => void this.getCommissionPreview(),
          },
        ]}
      >
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <View style={styles.card}>
            <CardSliderItem cardItem={cardItem} depositNumber={mainDeposit?.[0]?.depositNumber} />
          </View>
          {this.offered.length > 0 && (
            <DepositPicker
              preDefinedDepositList={this.offered}
              placeholder={i18n.changeCardsMainDeposit.chooseNewDeposit}
              onSelectItem={this.choose}
            />
          )}
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  content: PageContent,
  card: { height: 250, alignItems: 'center' },
});
