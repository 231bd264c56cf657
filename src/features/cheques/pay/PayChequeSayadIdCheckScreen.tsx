import type { ReactNode } from 'react';
import { Image, Keyboard, ScrollView, View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, CustomTextInput, Icon, PanelContainer, ScreenView } from '#/kit/ui';
import { AppConstants, ExceptionMessageResolver, TransferUtils } from '#/kit/utils';
import { Transfer } from '#/models/Transfer';
import { ExpiryError } from '#/network/failures';
import { vibrate } from '#/platform/vibration';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { Images } from '#/theme/Images';
import { QRCodeManager } from '#/ui/fields/QRCodeManager';
import type { FooterButton } from '#/ui/screen/ScreenView';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { askBank } from '../shared/askBank';
import type { ChequeRecord } from '../shared/chequeRecord';
import { ChequeUtilsNavigations } from '../shared/ChequeUtilsNavigations';
import { inquireCheque } from '../shared/chequeOrders';
import { nextSteps } from './nextSteps';
import { isSayadId, readSayadId, SAYAD_ID_LENGTH } from '../shared/sayadId';

interface Props {
  /** One of `AppConstants.CHEQUE.INQUIRY`: what the customer is about to do. */
  readonly inquiryType: string;
  readonly sayadId?: string;
}

const { INQUIRY_TYPE_REGISTER, INQUIRY_TYPE_APPROVE_DENY, INQUIRY_TYPE_GIVE_BACK } =
  AppConstants.CHEQUE.INQUIRY;

/** Nothing when the bank doesn't tell the reasons, which cheques name by codes only. */
async function inquireWithReason(inquiryType: string, sayadId: string): Promise<ChequeRecord | undefined> {
  const {
    reasons = await TransferUtils.reasonsList().then(
      (answer) => answer.reasons,
      () => [],
    ),
  } = Transfer.getInstance();
  return reasons.length > 0 ? inquireCheque(inquiryType, sayadId) : undefined;
}

/** Takes the Sayad ID of a cheque, typed or scanned, and leads on by what the bank tells about it. */
export class PayChequeSayadIdCheckScreen extends BaseScreen<Props, { readonly sayadId: string }> {
  override state = { sayadId: this.props.sayadId ?? '' };

  private readonly scan = (): void =>
    QRCodeManager.popQrScannerModal({
      onBarCodeRead: ({ data }) => {
        const sayadId = readSayadId(data);
        if (!sayadId) return;
        vibrate(5);
        QRCodeManager.close();
        this.setState({ sayadId });
      },
    });

  /** Leads on only with what can be a Sayad ID. */
  private readonly with = (goOn: (sayadId: string) => Promise<void>) => (): void => {
    Keyboard.dismiss();
    const { sayadId } = this.state;
    if (isSayadId(sayadId)) void goOn(sayadId);
    else this.showError(i18n.cheque.invalidSayadId);
  };

  private readonly inquire = async (sayadId: string): Promise<void> => {
    const { inquiryType } = this.props;
    try {
      const cheque = await askBank(inquireWithReason(inquiryType, sayadId));
      if (cheque) nextSteps[inquiryType]?.(this, cheque);
      else this.showError(i18n.general.error, i18n.exceptions.general_unknown);
    } catch (error) {
      this.goOnWithout(sayadId, error);
    }
  };

  /** A cheque of which the bank knows nothing can still be written. */
  private goOnWithout(sayadId: string, error: unknown): void {
    const { inquiryType } = this.props;
    if (inquiryType !== INQUIRY_TYPE_REGISTER) {
      const section = inquiryType === INQUIRY_TYPE_GIVE_BACK ? undefined : 'exceptions.payCheque';
      this.showError(i18n.general.error, ExceptionMessageResolver.getMessage(error, section));
    } else if (!(error instanceof ExpiryError)) {
      this.navigateTo({
        screenName: ScreensName.payCheque.register,
        title: i18n.payCheque.screens.register.title,
        passProps: { sayadId },
      });
    }
  }

  private get buttons(): readonly FooterButton[] {
    const goOn = { text: i18n.general.continue, onPress: this.with(this.inquire) };
    if (this.props.inquiryType !== INQUIRY_TYPE_APPROVE_DENY) return [goOn];
    const { getChequeOwnerStatusAndGoToPage: showCredit } = ChequeUtilsNavigations;
    return [goOn, { text: i18n.cheque.chequeCreditInquiry, style: 'link', onPress: this.with(showCredit) }];
  }

  override render(): ReactNode {
    const { sayadId } = this.state;
    return (
      <ScreenView paddingHorizontal={0} footerButtons={this.buttons}>
        <ScrollView keyboardShouldPersistTaps="handled">
          {this.props.inquiryType === INQUIRY_TYPE_APPROVE_DENY && (
            <PanelContainer panelType="info" paddingVertical={10}>
              <CustomText style={styles.info}>{i18n.cheque.oldChequeInfo}</CustomText>
            </PanelContainer>
          )}
          <View style={styles.field}>
            <CustomTextInput
              placeholder={i18n.payCheque.screens.transfer.sayadId}
              required
              number
              keyboardType="numeric"
              value={sayadId}
              maxLength={SAYAD_ID_LENGTH}
              onChangeText={(text) => this.setState({ sayadId: text })}
              clearButton
              onClearButtonPress={() => this.setState({ sayadId: '' })}
              buttons={[
                {
                  icon: Icons.bpms.barcodeScan,
                  accessibilityLabel: i18n.otp.qrScannerScreen.scanBtnTitle,
                  onPress: this.scan,
                },
              ]}
            />
          </View>
          <View style={styles.hint}>
            <Icon icon={Icons.infoBorder} size={20} color={CustomerColors.primaryShade} />
            <CustomText style={styles.hintText}>{i18n.cheque.sayadHintDescription}</CustomText>
          </View>
          <View style={styles.window}>
            <Image source={Images.background.sayadiCheque} resizeMode="contain" style={styles.picture} />
          </View>
        </ScrollView>
      </ScreenView>
    );
  }
}

const PICTURE_SIZE = Constants.screenWidth - 90;

const styles = themedStyles(() => ({
  info: { fontSize: 13, lineHeight: 20 },
  field: { paddingHorizontal: 15 },
  hint: { flexDirection: 'row', alignItems: 'center', gap: 8, margin: 15 },
  hintText: { flex: 1, fontSize: 13, lineHeight: 20, color: Tones.quiet },
  // Above and below the cheque the picture is empty.
  window: { height: PICTURE_SIZE * 0.6, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE },
}));
