import { createRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomText,
  FormScroll,
  openSheet,
  PanelContainer,
  ScreenView,
  SinglePicker,
} from '#/kit/ui';
import {
  AccountUtils,
  AppConstants,
  Currencies,
  DepositUtils,
  SessionManager,
  StringUtils,
} from '#/kit/utils';
import type { AutomateTransferDetails } from '#/models/TransferParams';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { AmountInput } from '#/ui/inputs/AmountInput';
import { themedStyles } from '#/ui/styles/themedStyles';
import { FavoriteTransfersComponent } from './favourites/FavoriteTransfersComponent';
import { TransferInfoModal, type TransferInfos } from './TransferInfoModal';

interface Props {
  readonly isAutomateTransfer?: boolean;
}

interface Currency {
  readonly title: string;
  readonly value: string;
}

interface State {
  readonly selectedCurrency: string;
}

const { CLEAR_TRANSFER_AMOUNT } = AppConstants.OBSERVER_TOPICS;

/** The first screen of a transfer to a card, deposit or IBAN, where the customer enters the amount. */
export class TransferAmountScreen extends BaseScreen<Props, State> {
  private readonly defaultCurrency = System.getInstance().mivoServerConfigs.currencyCode ?? 'IRR';

  override state: State = { selectedCurrency: this.defaultCurrency };

  private readonly amount = createRef<AmountInput>();
  private readonly favourites = createRef<FavoriteTransfersComponent>();
  private limits?: TransferInfos;
  /**
   * The dates of a scheduled transfer. They are kept when the customer comes back to correct the amount or the
   * destination.
   */
  private readonly schedule: { current: AutomateTransferDetails | null } = createRef();

  override componentDidMount(): void {
    this.subscribe([CLEAR_TRANSFER_AMOUNT], () => {
      this.amount.current?.setValue('');
      this.schedule.current = null;
    });
    if (!SessionManager.isLogin()) return;
    AccountUtils.observe(this);
    void AccountUtils.loadMissing();
  }

  override onShow(): void {
    this.favourites.current?.onShow();
  }

  /** The currencies to choose from. Empty if all deposits are in the bank's default currency. */
  private get currencies(): readonly Currency[] {
    const { data } = DepositUtils.getDepositsFromCache();
    const codes = [...new Set(data.flatMap(({ currency }) => currency ?? []))];
    if (codes.every((code) => code === this.defaultCurrency)) return [];
    return codes.map((value) => ({ value, title: StringUtils.getCurrencyName(value) }));
  }

  private readonly setSelectedCurrency = ({ value }: Currency): void => {
    if (value === this.state.selectedCurrency) return;
    const whole = Number.parseInt(this.getAmount(), 10);
    this.amount.current?.setValue(whole ? whole.toFixed(Currencies[value] ?? 0) : '');
    this.setState({ selectedCurrency: value });
  };

  private getAmount(): string {
    return String(StringUtils.removeCommasFromAmount(this.amount.current?.getValue() ?? ''));
  }

  private readonly handleNextButton = (): void => {
    const { validation, automateTransfer, transferDestinationScreenTitle } = i18n.transfer;
    const amount = this.getAmount();
    if (!(Number(amount) > 0)) {
      this.showMistake(validation.enterAmount);
      return;
    }
    const { isAutomateTransfer } = this.props;
    const title = isAutomateTransfer ? automateTransfer.destinationTitle : transferDestinationScreenTitle;
    this.navigateTo({
      screenName: ScreensName.transfer.transferDestination,
      title,
      passProps: {
        title,
        amount,
        currency: this.state.selectedCurrency,
        favouriteTransfers: this.favourites.current?.getFavoriteTransfers(),
        isAutomateTransfer,
        schedule: this.schedule,
      },
    });
  };

  private readonly showLimits = (): void =>
    void openSheet(TransferInfoModal, {
      known: this.limits,
      onLoad: (limits) => (this.limits = limits),
    });

  private renderCurrencies(): ReactNode {
    const currenciesList = this.currencies;
    if (currenciesList.length === 0) return undefined;
    const { defaultCurrency: value } = this;
    return (
      <SinglePicker<Currency>
        title={i18n.depositRate.currency}
        withSearch={false}
        singlePickerNameField="title"
        singlePickerValueField="value"
        singlePickerDefaultList={currenciesList}
        SinglePickerDefaultValue={{ value, title: StringUtils.getCurrencyName(value) }}
        onSinglePickerItemSelected={this.setSelectedCurrency}
      />
    );
  }

  private renderAmount(): ReactNode {
    return (
      <PanelContainer hasShadow>
        <AmountInput
          ref={this.amount}
          placeholder={i18n.transfer.amount}
          currency={this.state.selectedCurrency}
        >
          {this.renderCurrencies()}
        </AmountInput>
      </PanelContainer>
    );
  }

  override render(): ReactNode {
    const { title, bottomTabsIsVisible = false, isAutomateTransfer = false } = this.props;
    const isLogin = SessionManager.isLogin();
    const help = {
      icon: Icons.generalMedium.help,
      tooltip: i18n.general.help,
      onPress: this.showLimits,
    };
    return (
      <ScreenView
        title={title || i18n.transfer.title}
        paddingHorizontal={0}
        showNavigationButton={!bottomTabsIsVisible}
        topBarActionButtons={isLogin ? [help] : undefined}
        footerButtons={[{ text: i18n.general.continue, onPress: this.handleNextButton }]}
      >
        {isLogin && !isAutomateTransfer ? (
          <FavoriteTransfersComponent
            ref={this.favourites}
            header={this.renderAmount()}
            toolbar={
              <View style={styles.heading}>
                <CustomText fontWeight="bold">{i18n.transfer.favouriteTransfers}</CustomText>
              </View>
            }
          />
        ) : (
          <FormScroll showsVerticalScrollIndicator={false}>{this.renderAmount()}</FormScroll>
        )}
        {bottomTabsIsVisible && BaseScreen.renderBottomTabElevation()}
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  heading: { paddingVertical: 10, paddingHorizontal: 15, backgroundColor: Colors.screenBackgroundColor },
}));
