import { createRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import {
  BaseScreen,
  CustomTextInput,
  DepositPicker,
  FormScroll,
  InfoPanel,
  type Mistake,
  MobileField,
  Order,
  PageLock,
  PanelContainer,
  ScreenView,
  SwitchButton,
} from '#/kit/ui';
import { AppConstants, StringUtils } from '#/kit/utils';
import { DepositStatus, WithdrawalOption } from '#/models/depositKinds';
import { IntegratedReceiptTypes } from '#/models/IntegratedReceiptTypes';
import { Apis } from '#/network/Apis';
import { type Whereabouts } from '#/security/payment/Order';
import { Icons } from '#/theme/Icons';
import { AmountInput } from '#/ui/inputs/AmountInput';
import { themedStyles } from '#/ui/styles/themedStyles';
import { fillGaps } from '#/utils/fillGaps';
import { isMobileNumber, isPayableByMachine } from './cashRequests';
import { type CashOrder, confirmRequest } from './RequestPreview';

interface State {
  /** The customer withdraws the cash himself, not somebody else. */
  readonly requestForOwner: boolean;
  readonly title: string;
  readonly mobileNumber: string;
  readonly depositNumber: string;
}

/** Only deposits from which the customer may withdraw without a co-owner's approval. */
const SOURCE = {
  withdrawalOptionstatus: WithdrawalOption.BE_TANHAYEE,
  status: DepositStatus.OPEN,
  personality: AppConstants.PERSONALITY_TYPES.ACTUAL,
  canBeSource: true,
} as const;

const reportPlace = (): Whereabouts => ({
  screenName: ScreensName.cardlessCash.report,
  title: i18n.cardlessCash.requestsReport,
});

/** Requests cash that is withdrawn at a machine with a pass code instead of a card. */
export class RequestCardlessCash extends BaseScreen<object, State> {
  override state: State = { requestForOwner: true, title: '', mobileNumber: '', depositNumber: '' };

  private readonly amount = createRef<AmountInput>();
  private readonly page = createRef<PageLock>();
  /** Cash machines pay out only this currency. */
  private readonly source = { ...SOURCE, currency: System.getInstance().mivoServerConfigs.currencyCode };

  private readonly openReport = (): void => this.navigateTo(reportPlace());

  private readonly confirm = async (): Promise<void> => {
    const { requestForOwner, title, depositNumber } = this.state;
    const mobileNumber = requestForOwner ? undefined : this.state.mobileNumber;
    const amount = String(this.amount.current?.getValue() ?? '');
    const mistake = this.findMistake({ title, amount, depositNumber, mobileNumber });
    if (mistake) {
      this.showMistake(...mistake);
      return;
    }
    const order = { title, amount, depositNumber, mobileNumber };
    if (await confirmRequest(order)) await this.page.current?.carryOut(() => this.write(order));
  };

  private findMistake({ title, amount, depositNumber, mobileNumber }: CashOrder): Mistake | undefined {
    const texts = i18n.cardlessCash;
    if (mobileNumber === '' || !amount || !title || !depositNumber) return [texts.completeTheFormError];
    if (!isPayableByMachine(amount)) return [texts.completeTheFormAmountError, i18n.general.amount];
    return mobileNumber === undefined || isMobileNumber(mobileNumber)
      ? undefined
      : [texts.mobileNumberInvalid, texts.receiverMobileNumber];
  }

  private write({ title, amount, depositNumber, mobileNumber }: CashOrder): Order {
    const requestForOwner = mobileNumber === undefined;
    const command = Apis.cardlessCash.register({
      amount,
      title: StringUtils.convertNumbersToEnglish(title),
      receiverMobileNumber: mobileNumber,
      depositNumber,
      requestForOwner,
    });
    return new Order(command, {
      trace: { place: reportPlace() },
      receipt: (answer) => ({
        title: i18n.cardlessCash.registerNewRequestReceipt,
        receiptType: IntegratedReceiptTypes.CARD_LESS_CASH,
        receiptInfo: {
          ...fillGaps(answer, {
            amount,
            currency: System.getInstance().mivoServerConfigs.currencyCode,
            title,
            receiverMobileNumber: mobileNumber,
            depositNumber,
          }),
          requestForOwner,
        },
      }),
    });
  }

  override render(): ReactNode {
    const { requestForOwner, title, mobileNumber } = this.state;
    const texts = i18n.cardlessCash;
    return (
      <ScreenView
        title={texts.registerNewRequest}
        paddingHorizontal={0}
        topBarActionButtons={[{ icon: Icons.clock, tooltip: texts.requestsReport, onPress: this.openReport }]}
        footerButtons={[{ text: texts.confirmRegister, onPress: () => void this.confirm() }]}
      >
        <FormScroll>
          <View style={styles.switch}>
            <SwitchButton
              items={[texts.self, texts.other]}
              itemWidth={100}
              onChange={(index) => this.setState({ requestForOwner: index === 0 })}
            />
          </View>
          <InfoPanel text={requestForOwner ? texts.requestSelfFormInfo : texts.requestOtherFormInfo} />
          <PanelContainer hasShadow>
            <View style={styles.fields}>
              <DepositPicker
                placeholder={i18n.transfer.deposit}
                required
                filter={this.source}
                emptyMessage={i18n.accountInfoScreen.noPersonalDeposit}
                onSelectItem={(deposit) => this.setState({ depositNumber: deposit?.depositNumber ?? '' })}
              />
              <CustomTextInput
                value={title}
                onChangeText={(text) => this.setState({ title: text })}
                placeholder={texts.title}
                required
                maxLength={20}
              />
              <AmountInput ref={this.amount} />
              {!requestForOwner && (
                <MobileField
                  defaultValue={mobileNumber}
                  required
                  maxLength={20}
                  onChange={(number) => this.setState({ mobileNumber: number })}
                />
              )}
            </View>
          </PanelContainer>
        </FormScroll>
        <PageLock ref={this.page} />
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  switch: { alignItems: 'center', marginBottom: 15 },
  fields: { gap: 10 },
}));
