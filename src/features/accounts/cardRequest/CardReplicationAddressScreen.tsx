import { createRef, type ReactNode } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, Icon, Loader, PanelContainer, RadioGroup, ScreenView } from '#/kit/ui';
import { ExceptionMessageResolver } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import type { DepositRecord } from '#/models/DepositRecord';
import { Apis } from '#/network/Apis';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { askAddress, type PostalAddress } from '#/ui/accounts/CardNewAddressModal';
import { themedStyles } from '#/ui/styles/themedStyles';
import type { DeliveryAddress } from './DeliveryAddress';

interface Props {
  /** To be replaced. */
  readonly cardItem?: CardRecord;
  /** Of a first card. */
  readonly selectedDeposit?: DepositRecord;
  readonly isFirstIssue?: boolean;
}

interface State {
  readonly loading: boolean;
  readonly addressList: readonly DeliveryAddress[];
  readonly selectedAddress?: DeliveryAddress;
}

const { cardReplicationConfirm, cardReplicationPan } = ScreensName.accountInfo;

/** Asks where the card is sent to. */
export class CardReplicationAddressScreen extends BaseScreen<Props, State> {
  override state: State = { loading: true, addressList: [] };
  private readonly choice = createRef<RadioGroup>();
  private typedSoFar = 0;

  override componentDidMount(): void {
    void this.getAddresses();
  }

  getAddresses = async (): Promise<void> => {
    try {
      const { data } = await Apis.customer.getCustomerDetail<{ readonly addresses?: DeliveryAddress[] }>();
      const { addresses = [] } = data;
      this.setState({ addressList: addresses, selectedAddress: addresses[0] });
    } catch (error) {
      this.showError(ExceptionMessageResolver.getMessage(error));
    } finally {
      this.setState({ loading: false });
    }
  };

  private readonly choose = (value: string): void =>
    this.setState(({ addressList }) => ({
      selectedAddress: addressList.find((address) => address.value === value),
    }));

  /** Puts a typed address in the place of an earlier one, or last. */
  private keep(typed: PostalAddress, value = `typed ${++this.typedSoFar}`): void {
    const { province, city, address, postalCode } = typed;
    const title = [province.title, city.title, address].join(', ');
    const kept: DeliveryAddress = { title, value, postalCode, typed };
    this.setState(
      ({ addressList }) => ({
        addressList: addressList.some((known) => known.value === value)
          ? addressList.map((known) => (known.value === value ? kept : known))
          : [...addressList, kept],
        selectedAddress: kept,
      }),
      () => this.choice.current?.setValue(value),
    );
  }

  private readonly edit = async (known?: DeliveryAddress): Promise<void> => {
    const title = i18n.accountInfoScreen.debitCardChooseAddressTitle;
    const typed = await askAddress({ title, known: known?.typed });
    if (typed) this.keep(typed, known?.value);
  };

  private readonly goOn = (): void => {
    const { selectedAddress: address } = this.state;
    const { cardItem, selectedDeposit, isFirstIssue } = this.props;
    const { debitCardAddAddressText, debitCardConfirmTitle } = i18n.accountInfoScreen;
    if (!address) this.showError(debitCardAddAddressText);
    else if (isFirstIssue) {
      this.navigateTo({
        screenName: cardReplicationConfirm,
        title: debitCardConfirmTitle,
        passProps: { selectedDeposit, isFirstIssue, address },
      });
    } else {
      this.navigateTo({
        screenName: cardReplicationPan,
        title: i18n.transfer.cardNumber,
        passProps: { cardItem, address },
      });
    }
  };

  private renderAddresses(): ReactNode {
    const { addressList, selectedAddress } = this.state;
    const { debitCardAddressHint, cardReplicateAddressTitle, debitCardAddAddressText } =
      i18n.accountInfoScreen;
    if (addressList.length === 0) {
      return (
        <View style={styles.vacancy}>
          <Icon icon={Icons.generalMedium.pinOnMap} size={56} color={CustomerColors.primaryShade} />
          <CustomText fontWeight="bold" style={[styles.text, styles.centred]}>
            {debitCardAddAddressText}
          </CustomText>
        </View>
      );
    }
    const hint = this.props.isFirstIssue ? debitCardAddressHint : cardReplicateAddressTitle;
    return (
      <>
        <CustomText fontWeight="bold" style={styles.text}>
          {hint}
        </CustomText>
        <RadioGroup
          ref={this.choice}
          label={hint}
          orientation="vertical"
          options={addressList.map((address) => ({
            title: address.title,
            value: address.value,
            onEditPress: address.typed && (() => void this.edit(address)),
          }))}
          defaultSelectedValue={selectedAddress?.value}
          selectedColor={Colors.succeedTextColor2}
          onSelectionChange={this.choose}
        />
      </>
    );
  }

  override render(): ReactNode {
    const { newAddress } = i18n.accountInfoScreen;
    if (this.state.loading) {
      return (
        <ScreenView>
          <View style={styles.loader}>
            <Loader loading />
          </View>
        </ScreenView>
      );
    }
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[
          { text: i18n.general.continue, onPress: this.goOn },
          { text: i18n.general.back, style: 'secondary', onPress: () => this.navigationPop() },
        ]}
      >
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <PanelContainer hasMargin={false} hasShadow>
            {this.renderAddresses()}
            <Pressable
              accessibilityRole="button"
              onPress={() => void this.edit()}
              style={({ pressed }) => [styles.add, pressed && styles.pressed]}
            >
              <Icon icon={Icons.generalMedium.plus} size={20} color={CustomerColors.primaryShade} />
              <CustomText style={styles.addText}>{newAddress}</CustomText>
            </Pressable>
          </PanelContainer>
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  loader: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { padding: 15 },
  vacancy: { alignItems: 'center', gap: 15, paddingVertical: 20 },
  text: { marginBottom: 5, fontSize: 14, lineHeight: 24 },
  centred: { textAlign: 'center' },
  add: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    marginTop: 10,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: CustomerColors.primaryShade,
    borderRadius: 10,
  },
  pressed: { opacity: 0.6 },
  addText: { fontSize: 14, lineHeight: 24, color: CustomerColors.primaryShade },
}));
