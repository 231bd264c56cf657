import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { Animation, BaseScreen, CustomText, openSheet, PanelContainer, ScreenView } from '#/kit/ui';
import { PermissionUtils, Permissions, Services, StringUtils } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import type { Proofs } from '#/models/PaymentInfo';
import { SignServiceNames } from '#/security/SignServiceNames';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import type { SheetHandle } from '#/ui/sheets/SheetHandle';
import { getBankName } from '#/utils/text/bankName';
import { acceptsTerms } from '../AgreementSheet';
import { EPAYMENT_STATUS } from '../cardActionRules';
import { CardLine } from './CardLine';
import { ChangeCardSecondPassword } from './ChangeCardSecondPassword';
import { obtainConsent } from '../consent';
import { DynamicPinPanel } from './DynamicPinPanel';
import { ExecuteTicketModal } from '../ExecuteTicketModal';
import { rememberSecondPins, type SecondPins, secondPinsOf } from './secondPins';
import { SetCardSecondPassword } from './SetCardSecondPassword';
import { StaticPinPanel } from './StaticPinPanel';

interface Props {
  readonly cardItem: CardRecord;
}

interface State {
  /** What the bank has confirmed; the switches show nothing else. */
  readonly pins: SecondPins;
  readonly isStaticPinDefined: boolean;
  /** What the customer has asked for, until the bank has answered. */
  readonly wanted?: SecondPins;
}

const { userHasPermissions } = PermissionUtils;
const { Block, Warm, Ok, InActive } = EPAYMENT_STATUS;

/** Switches the kinds of a card's second PIN on and off. */
export class CardSecondPinStateScreen extends BaseScreen<Props, State> {
  override state: State = {
    pins: secondPinsOf(this.props.cardItem),
    isStaticPinDefined: this.props.cardItem.staticSecondPinActivated ?? false,
  };

  private ticketSheet?: SheetHandle;
  private readonly isUnlimited = userHasPermissions(Permissions.CHANGE_UNLIMITED_CARD_SECOND_PIN_STATE);
  /** Once a change has been sent, closing the ticket sheet doesn't take it back. */
  private isSending = false;

  private readonly change = (changes: Partial<SecondPins>): void => {
    if (this.state.wanted) {
      this.showInfo(i18n.general.pleaseWait);
      return;
    }
    if (!this.isUnlimited && !userHasPermissions(Permissions.CHANGE_LIMITED_CARD_SECOND_PIN_STATE)) {
      this.showError(i18n.general.error, i18n.exceptions.operation_not_permitted_error);
      return;
    }
    void this.requestPreview({ ...this.state.pins, ...changes });
  };

  private readonly giveUp = (): void => this.setState({ wanted: undefined });

  private async askForTicket(wanted: SecondPins): Promise<void> {
    this.ticketSheet = openSheet(ExecuteTicketModal, {
      onSubmit: (proofs) => this.execute(wanted, proofs),
      ticketRequestData: {
        serviceInfo: {
          type: this.isUnlimited ? 'UNLIMITED_CARD_SECOND_PIN_STATE' : 'CARD_SECOND_PIN_STATE',
          source: { type: 'CARD', value: this.props.cardItem.pan },
          destination: { type: 'PIN' },
        },
      },
    });
    await this.ticketSheet.answer;
    if (!this.isSending) this.giveUp();
  }

  requestPreview = async (wanted: SecondPins): Promise<void> => {
    this.setState({ wanted });
    try {
      const { data } = await Services.changeCardSecondPinStatePreview({
        unlimitedSecondPin: this.isUnlimited,
      });
      const { changeUnlimitedCardSecondPinState, changeCardSecondPinState } = SignServiceNames;
      obtainConsent({
        constraints: data.constraints,
        execute: (proofs) => this.execute(wanted, proofs),
        askForTicket: () => void this.askForTicket(wanted),
        serviceName: this.isUnlimited ? changeUnlimitedCardSecondPinState : changeCardSecondPinState,
        serviceInfo: this.getRequest(wanted),
        onNotSigned: this.giveUp,
        onUnknown: () => {
          this.giveUp();
          this.showError();
        },
      });
    } catch (error) {
      this.giveUp();
      this.showFailure(error);
    }
  };

  private getRequest(wanted: SecondPins): object {
    return {
      cardPan: this.props.cardItem.pan,
      activateOtp: wanted.isDynamicOn,
      activateLimitedStaticPin: wanted.isLimitedOn,
      ...(this.isUnlimited && { activateStaticPin: wanted.isStaticOn }),
    };
  }

  execute = async (wanted: SecondPins, constraints?: Proofs): Promise<void> => {
    const { changeUnlimitedCardSecondPinState, changeCardSecondPinState } = Services;
    const send = this.isUnlimited ? changeUnlimitedCardSecondPinState : changeCardSecondPinState;
    const request = { ...this.getRequest(wanted), ...(constraints && { constraints }) };
    this.isSending = true;
    this.setState({ wanted });
    try {
      await send(request);
    } catch (error) {
      // A ticket can be typed again.
      if (!this.ticketSheet?.isOpen) this.giveUp();
      this.showFailure(error);
      return;
    } finally {
      this.isSending = false;
    }
    rememberSecondPins(this.props.cardItem.pan, wanted);
    this.setState({ pins: wanted, wanted: undefined });
    this.ticketSheet?.dismiss();
  };

  /** The bank switches a new static PIN on: for small amounts, unless it took all amounts before. */
  enableStaticPin = (): void => {
    const pins = { ...this.state.pins, isLimitedOn: !this.state.pins.isStaticOn };
    rememberSecondPins(this.props.cardItem.pan, pins, true);
    this.setState({ pins, isStaticPinDefined: true });
  };

  private readonly openSetSheet = async (): Promise<void> => {
    const { cardItem } = this.props;
    const { enableStaticPin } = this;
    const terms = i18n.changeSecondPassword.setCardSecondPinAgreement;
    if (await acceptsTerms(terms, i18n.general.continue)) {
      openSheet(SetCardSecondPassword, { cardItem, enableStaticPin });
    }
  };

  private readonly openChangeSheet = async (): Promise<void> => {
    const terms = i18n.changeSecondPassword.changeCardSecondPinAgreement;
    if (await acceptsTerms(terms, i18n.general.continue)) {
      openSheet(ChangeCardSecondPassword, { cardItem: this.props.cardItem });
    }
  };

  private renderBlocked(isWarm: boolean): ReactNode {
    const { warmEpaymentTitle, blockEpaymentTitle } = i18n.changeSecondPassword;
    return (
      <View style={styles.blocked}>
        <Animation source={AnimationsLottie.error} loop={false} style={styles.sign} />
        <CustomText style={styles.blockedText}>
          {isWarm ? warmEpaymentTitle : StringUtils.replacePlaceholders(blockEpaymentTitle, getBankName())}
        </CustomText>
      </View>
    );
  }

  private renderSettings(isBlocked: boolean): ReactNode {
    const { pins, wanted, isStaticPinDefined } = this.state;
    const isDynamicBusy = wanted !== undefined && wanted.isDynamicOn !== pins.isDynamicOn;
    return (
      <>
        {isBlocked && (
          <PanelContainer panelType="warning" hasMargin={false}>
            <CustomText>{i18n.changeSecondPassword.blockedEpaymentStatusInfo}</CustomText>
          </PanelContainer>
        )}
        <DynamicPinPanel isOn={pins.isDynamicOn} isBusy={isDynamicBusy} onChange={this.change} />
        <StaticPinPanel
          pins={pins}
          isDefined={isStaticPinDefined}
          isUnlimited={this.isUnlimited}
          isBusy={wanted !== undefined && !isDynamicBusy}
          bankName={getBankName()}
          onChange={this.change}
          onSetPress={() => void this.openSetSheet()}
          onChangePress={() => void this.openChangeSheet()}
        />
      </>
    );
  }

  private renderState(): ReactNode {
    const { secondPinEpaymentStatus: status = '' } = this.props.cardItem;
    const isBlocked = status === Block || status === Warm;
    if (isBlocked && !System.getInstance().mivoServerConfigs.changeBlockedSecondPinStatus) {
      return this.renderBlocked(status === Warm);
    }
    return isBlocked || status === Ok || status === InActive ? this.renderSettings(isBlocked) : null;
  }

  override render(): ReactNode {
    return (
      <ScreenView ref={(frame) => void (this._screenView = frame)} paddingHorizontal={0}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <CardLine pan={this.props.cardItem.pan} />
          {this.renderState()}
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  content: { gap: 15, padding: 15 },
  blocked: { alignItems: 'center', gap: 20, paddingVertical: 40, paddingHorizontal: 20 },
  sign: { width: 100, height: 100 },
  blockedText: { textAlign: 'center' },
});
