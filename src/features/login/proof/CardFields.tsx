import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, showError, showSuccess } from '#/kit/ui';
import { CardUtils, Services } from '#/kit/utils';
import { CardInfo, type CardInfoProps } from '#/security/payment/CardInfo';
import { formatCardNumber } from '#/utils/text/identityNumbers';

const EMPTY = { pin: '', cvv2: '', month: '', year: '' };

type CardFieldsProps = Pick<
  CardInfoProps,
  'onlyStaticPin' | 'isDynamicPinEnabled' | 'smsInputIsReadonly' | 'otpDetailType'
> & { readonly pan: string };

interface CardProof {
  readonly pan: string;
  readonly pin: string;
  readonly cvv2?: string;
  /** YYMM. */
  readonly expireDate?: string;
}

const twoDigits = (text: string): string => text.padStart(2, '0');

/** The customer shows that a card is in his hands. */
export class CardFields extends Component<CardFieldsProps, typeof EMPTY> {
  override state = EMPTY;
  private accepted?: string;

  private readProof(): CardProof | undefined {
    const { pan } = this.props;
    const { pin, cvv2, month, year } = this.state;
    if (!CardUtils.cvv2AndExpDateIsEnable()) return pin ? { pan, pin } : undefined;
    return pin && cvv2 && month && year
      ? { pan, pin, cvv2, expireDate: twoDigits(year) + twoDigits(month) }
      : undefined;
  }

  /** Gives what shows it to the bank; nothing while some of it is missing. */
  prepareProof(): (() => Promise<true>) | undefined {
    const proof = this.readProof();
    if (!proof) return undefined;
    const text = JSON.stringify(proof);
    return async () => {
      // A PIN by SMS is good once, and whoever comes back from the next step still sees it here.
      if (text !== this.accepted) await Services.authenticate(proof);
      this.accepted = text;
      return true;
    };
  }

  override render(): ReactNode {
    const { pin, cvv2, month, year } = this.state;
    return (
      <>
        <View style={styles.card}>
          <CustomText>{i18n.login.panNumber}</CustomText>
          <CustomText number fontWeight="bold">
            {formatCardNumber(this.props.pan, true)}
          </CustomText>
        </View>
        <CardInfo
          {...this.props}
          pin={pin}
          cvv2={cvv2}
          expireMonth={month}
          expireYear={year}
          onPinChange={(text) => this.setState({ pin: text })}
          onOtpUpdate={(text) => this.setState({ pin: text })}
          onCvv2Change={(text) => this.setState({ cvv2: text })}
          onExpireMonthChange={(text) => this.setState({ month: text })}
          onExpireYearChange={(text) => this.setState({ year: text })}
          onSendOtpSuccess={(text) => showSuccess(text)}
          onSendOtpFailure={(text) => showError(text)}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 10 },
});
