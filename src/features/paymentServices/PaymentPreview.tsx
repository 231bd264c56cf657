import { createRef, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomText,
  EmailAndPhoneSwitch,
  FormScroll,
  Order,
  PanelContainer,
  PaymentModal,
  ScreenView,
} from '#/kit/ui';
import { AppConstants, ExceptionMessageResolver, GeneralUtils } from '#/kit/utils';
import type { PaymentInfo } from '#/models/PaymentInfo';
import { Apis } from '#/network/Apis';
import { Exceptions } from '#/network/Exceptions';
import type { ServiceCallError } from '#/network/ServiceCallError';
import { cardProof, sourceOf } from '#/security/payment/cardProof';
import { Images } from '#/theme/Images';
import { NavigationLock } from '#/ui/base/navigationLock';
import { fillGaps } from '#/utils/fillGaps';
import type { ReceiptProps } from './PaymentServicesReceiptScreen';
import { getTypedInputs, nameOf, type ServiceOrder } from './service';
import { ServiceSummary } from './ServiceSummary';
import { getTypeText } from './serviceTypes';

const { OTP, TRANSACTION_TYPE } = AppConstants;

const isPaidBefore = ({ message }: ServiceCallError): boolean =>
  message === Exceptions.DuplicateEntityException;

/**
 * The customer may have opened another screen while the payment was running, so the receipt opens from the current
 * screen.
 */
async function openReceipt(passProps: ReceiptProps): Promise<void> {
  await NavigationLock.whenFree();
  GeneralUtils.getCurrentScreen()?.navigateTo({
    screenName: ScreensName.paymentServices.receipt,
    title: i18n.thirdPartyPayments.paymentReceipt,
    isLastScreen: true,
    passProps,
  });
}

/** Shows what an organisation charges for its service, for the customer to check and pay. */
export class PaymentPreview extends BaseScreen<ServiceOrder> {
  private readonly sheet = createRef<PaymentModal>();
  private readonly receiptSwitch = createRef<EmailAndPhoneSwitch>();

  private readonly onDoPayment = (paymentInfo: PaymentInfo): Order => {
    const { selectedPayment, confirmData, formValues } = this.props;
    const { email, phone: mobile } = this.receiptSwitch.current?.getValues() ?? {};
    const request = { paymentServiceId: selectedPayment.id, inputParameters: formValues, email, mobile };
    const command =
      paymentInfo.paymentSource === 'CARD'
        ? Apis.paymentServices.cardPay({ ...request, ...cardProof(paymentInfo) })
        : Apis.paymentServices.depositPay({
            ...request,
            depositNumber: paymentInfo.depositNumber,
            constraints: paymentInfo.constraints,
          });
    const source = sourceOf(paymentInfo);
    const { paymentServiceType, title, amount, currency } = confirmData;
    return new Order(command, {
      pages: [ScreensName.paymentServices.receipt],
      onDone: (answer) => {
        const info = fillGaps(answer, { title, amount, currency });
        void openReceipt({ paymentServiceType, source, info });
      },
      refusals: (error) =>
        isPaidBefore(error)
          ? i18n.thirdPartyPayments.billAlreadyPaid
          : ExceptionMessageResolver.getMessage(error),
      onRefused: (error) => {
        if (!isPaidBefore(error)) return undefined;
        this.sheet.current?.hide();
        return openReceipt({
          paymentServiceType,
          source,
          order: { selectedPayment, confirmData, formValues },
        });
      },
    });
  };

  override render(): ReactNode {
    const { selectedPayment, confirmData, formValues } = this.props;
    const { paymentServiceType: type = '', constraints, amount, currency } = confirmData;
    const paymentServiceId = selectedPayment.id;
    const [input] = getTypedInputs(this.props);
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[{ text: i18n.general.confirm, onPress: () => this.sheet.current?.show() }]}
      >
        <FormScroll>
          {type ? (
            <View style={styles.type}>
              <Image source={Images.thirdPartyPayments[type]} style={styles.picture} />
              <CustomText fontWeight="bold" style={styles.name}>
                {getTypeText(type)}
              </CustomText>
            </View>
          ) : null}
          <PanelContainer hasShadow>
            <ServiceSummary {...this.props} />
          </PanelContainer>
          <View style={styles.switch}>
            <EmailAndPhoneSwitch ref={this.receiptSwitch} />
          </View>
        </FormScroll>
        <PaymentModal
          ref={this.sheet}
          otpRequestType={OTP.REQUEST_TYPES.PAYMENT}
          otpDetailType={OTP.PAYMENT_TYPE.PAYMENT_SERVICE}
          otpDetailValue={{ paymentServiceId, inputParameters: formValues }}
          transactionType={TRANSACTION_TYPE.DEPOSIT_THIRD_PARTY_PAYMENT}
          paymentServiceDetail={{
            paymentServiceId,
            paymentServiceName: nameOf(confirmData),
            reference: input && { label: nameOf(input), number: formValues[input.id] ?? '' },
          }}
          constraints={constraints}
          amount={amount}
          currency={currency}
          onDoPayment={this.onDoPayment}
        />
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  type: { alignItems: 'center', marginBottom: 15 },
  picture: { width: 50, height: 50 },
  name: { marginTop: 5 },
  switch: { paddingHorizontal: 15 },
});
