import { createRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { GiftCard } from '#/app/GiftCard';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomText,
  DepositPicker,
  FormScroll,
  type Mistake,
  MobileField,
  PanelContainer,
  ScreenView,
} from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { OWN_SOURCE } from '#/models/depositKinds';
import type { DepositRecord } from '#/models/DepositRecord';
import { themedStyles } from '#/ui/styles/themedStyles';
import { isMobileNumber } from '../giftCards';
import { GiftCardAmountPanel } from './GiftCardAmountPanel';
import type { GiftCardUIProps } from './looks';

interface State {
  readonly amount: string | number;
  readonly deposit?: DepositRecord;
  readonly phoneNumber: string;
}

const NOTHING = { amount: 0, currency: '' };

/** Where the customer enters the amount, the paying deposit and the receiver of the card. */
export class GiftCardRegisterScreen extends BaseScreen<{ readonly giftCardUIProps: GiftCardUIProps }, State> {
  private readonly shop = GiftCard.getInstance();
  private readonly min = this.shop.giftCardConfig?.minChargeAmount ?? NOTHING;
  private readonly max = this.shop.giftCardConfig?.maxChargeAmount ?? NOTHING;
  private readonly source = { ...OWN_SOURCE, currency: this.max.currency };
  private readonly panel = createRef<GiftCardAmountPanel>();

  override state: State = { amount: this.min.amount, phoneNumber: '' };

  private findMistake(): Mistake | undefined {
    const { amount, deposit, phoneNumber } = this.state;
    const { chargeGiftCard, selectedAmountInvalid, depositNotSelected, mobileNumberInvalid } = i18n.giftCard;
    const sum = Number(StringUtils.removeCommasFromAmount(amount));
    if (!sum) return [selectedAmountInvalid, i18n.transfer.amount];
    if (!deposit) return [depositNotSelected];
    if (sum > this.max.amount) return [chargeGiftCard.maxAmountLimitError, i18n.transfer.amount];
    if (sum < this.min.amount) return [chargeGiftCard.minAmountLimitError, i18n.transfer.amount];
    return isMobileNumber(phoneNumber)
      ? undefined
      : [mobileNumberInvalid, i18n.giftCard.orderGiftCard.receiverPhoneNumber];
  }

  private readonly goOn = (): void => {
    const { amount, deposit, phoneNumber } = this.state;
    const mistake = this.findMistake();
    if (mistake) this.showMistake(...mistake);
    if (mistake || !deposit) return;
    const { title, giftCardUIProps } = this.props;
    this.navigateTo({
      screenName: ScreensName.newGiftCard.confirm,
      title,
      passProps: { amount, deposit, phoneNumber: phoneNumber.replace(/^0/, '98'), giftCardUIProps },
    });
  };

  private readonly slide = (amount: number): void => {
    this.setState({ amount });
    this.panel.current?.setAmountValue(amount);
  };

  override render(): ReactNode {
    const { customDepositNumber, receiverPhoneNumber, cardActivationHint } = i18n.giftCard.orderGiftCard;
    return (
      <ScreenView paddingHorizontal={0} footerButtons={[{ text: i18n.general.continue, onPress: this.goOn }]}>
        <FormScroll>
          <GiftCardAmountPanel
            ref={this.panel}
            minChargeAmount={this.min}
            maxChargeAmount={this.max}
            range={this.shop.giftCardRangeAmount ?? 0}
            onAmountValueChange={(amount) => this.setState({ amount })}
            onSliderChange={this.slide}
          />
          <PanelContainer hasShadow>
            <View style={styles.fields}>
              <DepositPicker
                placeholder={customDepositNumber}
                required
                filter={this.source}
                onSelectItem={(deposit) => this.setState({ deposit })}
              />
              <MobileField
                placeholder={receiverPhoneNumber}
                required
                maxLength={11}
                onChange={(phoneNumber) => this.setState({ phoneNumber })}
              />
              <CustomText kind="note" quiet>
                {cardActivationHint}
              </CustomText>
            </View>
          </PanelContainer>
        </FormScroll>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  fields: { gap: 10 },
}));
