import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/kit/ui';
import { DateUtils } from '#/kit/utils';
import { Icons } from '#/theme/Icons';
import { RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import { writeShareText } from '../shareText';
import type { GiftCardPreviewProps } from './GiftCardPreview';
import { TokenReceipt } from './TokenReceipt';

interface Props {
  readonly purchasedCardReceiptInfo: Pick<GiftCardPreviewProps, 'pan' | 'cvv2' | 'cardExpirationDate'> & {
    readonly issuerName?: string;
    readonly token: string;
    readonly tokenExpirationDate?: number;
    readonly givenMobileNumber: string;
  };
  readonly cardPreviewInfo: GiftCardPreviewProps;
}

/** The activation code of a bought card. The shared text contains only the code, not the card's numbers. */
export class PurchasedGiftCardReceiptScreen extends BaseScreen<Props> {
  private readonly writeText = (): string => {
    const { token, tokenExpirationDate: tokenExpires, issuerName = '' } = this.props.purchasedCardReceiptInfo;
    return writeShareText({ token, tokenExpires }, issuerName);
  };

  override render(): ReactNode {
    const { purchasedCardReceiptInfo, cardPreviewInfo } = this.props;
    const { pan, cvv2, cardExpirationDate, token, tokenExpirationDate, givenMobileNumber } =
      purchasedCardReceiptInfo;
    const texts = i18n.giftCard;
    const end =
      tokenExpirationDate && DateUtils.toJalaliDate(tokenExpirationDate, DateUtils.Formats.simpleDate);
    return (
      <TokenReceipt
        card={{ ...cardPreviewInfo, pan, cvv2, cardExpirationDate }}
        writeText={this.writeText}
        shareIcon={Icons.share}
      >
        <RowDetailItemComponent title={texts.tokenNumber} text={token} />
        {end ? <RowDetailItemComponent title={texts.tokenExpDate} text={end} /> : null}
        <RowDetailItemComponent title={texts.givenMobileNumber} text={givenMobileNumber} />
      </TokenReceipt>
    );
  }
}
