import { createRef, type ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, FormScroll, MobileField, PageLock, PanelContainer, ScreenView } from '#/kit/ui';
import type { GiftCardDetails } from '#/network/apis/GiftCardApi';
import { orderNewReceiver, plainCards } from '../changes';
import { toColour } from '../giftCards';
import type { GiftCardToManage } from './CardDetailScreen';
import { GiftCardPreview } from './GiftCardPreview';

interface Props {
  readonly cardInfo: {
    readonly pan: string;
    readonly amount: number;
    readonly file?: string;
    readonly giftCardStatus: string;
  };
  readonly data: GiftCardDetails & { readonly title?: string };
}

interface State {
  readonly mobileNumber: string;
}

/** Changes the phone number to which a bought card is sent, then opens the card. */
export class UpdateCardTokenAndMobileScreen extends BaseScreen<Props, State> {
  override state: State = { mobileNumber: '' };
  private readonly lock = createRef<PageLock>();

  private readonly confirm = async (): Promise<void> => {
    const { mobileNumber } = this.state;
    const { mobileNumberInvalid, UpdateInfoSuccess } = i18n.giftCard;
    if (!/^\d{11}$/.test(mobileNumber)) {
      this.showMistake(mobileNumberInvalid);
      return;
    }
    const { pan } = this.props.cardInfo;
    await this.lock.current?.carryOut(() =>
      orderNewReceiver({
        pan,
        mobileNumber,
        list: plainCards(),
        onDone: ({ token, tokenExpireDate }) => {
          this.showSuccess(UpdateInfoSuccess);
          this.showCard(mobileNumber, token, tokenExpireDate);
        },
      }),
    );
  };

  private showCard(receiverMobile: string, token?: string, tokenExpirationDate?: number): void {
    const { pan, amount, file, giftCardStatus } = this.props.cardInfo;
    const { title } = this.props.data;
    const item: GiftCardToManage = {
      pan,
      title,
      giftCardStatus,
      amount: { amount },
      receiverMobile,
      token,
      tokenExpirationDate,
    };
    this.navigateTo({
      screenName: ScreensName.virtualGiftCard.cardDetail,
      title: i18n.giftCard.giftCard,
      passProps: { file, item },
    });
  }

  override render(): ReactNode {
    const { pan, amount, file } = this.props.cardInfo;
    const { cvv2, expireDate, text, color } = this.props.data;
    const { confirm, givenMobileNumber } = i18n.giftCard;
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[{ text: confirm, onPress: () => void this.confirm() }]}
      >
        <FormScroll>
          <PanelContainer hasShadow>
            <GiftCardPreview
              pan={pan}
              cvv2={cvv2}
              cardExpirationDate={expireDate}
              selectedText={text}
              selectedAmount={amount}
              selectedColor={toColour(color)}
              backgroundImageFile={file}
            />
          </PanelContainer>
          <PanelContainer hasShadow>
            <MobileField
              placeholder={givenMobileNumber}
              required
              maxLength={11}
              onChange={(mobileNumber) => this.setState({ mobileNumber })}
            />
          </PanelContainer>
        </FormScroll>
        <PageLock ref={this.lock} />
      </ScreenView>
    );
  }
}
