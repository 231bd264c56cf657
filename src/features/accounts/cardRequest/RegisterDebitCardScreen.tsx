import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomText,
  DepositPicker,
  ErrorMessage,
  Loader,
  PanelContainer,
  ScreenView,
} from '#/kit/ui';
import { AccountUtils, CardUtils, DepositUtils } from '#/kit/utils';
import type { DepositRecord } from '#/models/DepositRecord';
import type { FooterButton } from '#/ui/screen/ScreenView';
import { PageContent } from '#/ui/styles/pageContent';
import { depositsWithoutCard } from './depositsWithoutCard';

interface State {
  /** The deposits that may get a first card. Unset until cards and deposits have been loaded again. */
  readonly filteredDeposits?: readonly DepositRecord[];
  readonly hasFailed: boolean;
  readonly selectedDeposit?: DepositRecord;
}

/** The customer chooses the deposit for which he wants a first card. */
export class RegisterDebitCardScreen extends BaseScreen<object, State> {
  override state: State = { hasFailed: false };

  override componentDidMount(): void {
    void this.load();
  }

  /**
   * Loads deposits and cards again, since the customer may have ordered a card or opened a deposit on another device.
   */
  private readonly load = async (): Promise<void> => {
    this.setState({ hasFailed: false });
    await AccountUtils.loadDepositsAndCardsFromServer();
    const cards = CardUtils.getCards('user');
    const deposits = DepositUtils.getDepositsFromCache();
    if (cards.error || deposits.error) this.setState({ hasFailed: true });
    else this.setState({ filteredDeposits: depositsWithoutCard(deposits.data, cards.data) });
  };

  private readonly goOn = (): void => {
    const { selectedDeposit } = this.state;
    if (!selectedDeposit) return;
    this.navigateTo({
      screenName: ScreensName.accountInfo.cardReplicationAddress,
      title: i18n.accountInfoScreen.debitCardChooseAddressTitle,
      passProps: { selectedDeposit, isFirstIssue: true },
    });
  };

  /** Goes back, and skips the screen with the bank's terms if there is one. */
  private readonly leave = (): void => {
    const { readAgreement } = ScreensName.accountInfo;
    if (!this.navigationPopTo(readAgreement, { isBeneath: true })) this.navigationPop();
  };

  private getFooterButtons(): FooterButton[] {
    const { filteredDeposits, selectedDeposit } = this.state;
    if (!filteredDeposits) return [];
    if (filteredDeposits.length === 0) {
      const { backToCardScreen } = i18n.accountInfoScreen.openDeposit;
      return [{ text: backToCardScreen, style: 'secondary', onPress: this.leave }];
    }
    return [
      { text: i18n.general.continue, disable: !selectedDeposit, onPress: this.goOn },
      { text: i18n.general.back, style: 'secondary', onPress: () => this.navigationPop() },
    ];
  }

  private renderContent(): ReactNode {
    const { filteredDeposits, hasFailed } = this.state;
    if (hasFailed) {
      return (
        <ErrorMessage message={i18n.exceptions.service_error} onTrayAgainPress={() => void this.load()} />
      );
    }
    if (!filteredDeposits) return <Loader loading />;
    if (filteredDeposits.length === 0) {
      return (
        <PanelContainer panelType="warning" hasMargin={false}>
          <CustomText>{i18n.accountInfoScreen.debitCardNoDepositError}</CustomText>
        </PanelContainer>
      );
    }
    return (
      <DepositPicker
        preDefinedDepositList={filteredDeposits}
        placeholder={i18n.transfer.deposit}
        showAsList
        onSelectItem={(selectedDeposit) => this.setState({ selectedDeposit })}
      />
    );
  }

  override render(): ReactNode {
    const isWaiting = !this.state.filteredDeposits;
    return (
      <ScreenView paddingHorizontal={0} footerButtons={this.getFooterButtons()}>
        <ScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, isWaiting && styles.centred]}
        >
          <View>{this.renderContent()}</View>
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  content: PageContent,
  centred: { flexGrow: 1, justifyContent: 'center' },
});
