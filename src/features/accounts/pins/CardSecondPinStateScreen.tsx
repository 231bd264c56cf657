import { createRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { Animation, BaseScreen, CustomText, openSheet, Order, PanelContainer, ScreenView } from '#/kit/ui';
import { PermissionUtils, Permissions, Services, StringUtils } from '#/kit/utils';
import type { CardRecord } from '#/models/CardRecord';
import type { Proofs } from '#/models/PaymentInfo';
import { SignServiceNames } from '#/security/certificates/SignServiceNames';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import { getBankName } from '#/utils/banks/bankName';
import { PageContent } from '#/ui/styles/pageContent';
import { acceptsTerms } from '../AgreementSheet';
import { EPAYMENT_STATUS } from '../cardActionRules';
import { ConsentLock } from '../ConsentLock';
import { CardLine } from './CardLine';
import { ChangeCardSecondPassword } from './ChangeCardSecondPassword';
import { DynamicPinPanel } from './DynamicPinPanel';
import { askForSecondPins, rememberSecondPins, type SecondPins, secondPinsOf } from './secondPins';
import { SetCardSecondPassword } from './SetCardSecondPassword';
import { StaticPinPanel } from './StaticPinPanel';

interface Props {
  readonly cardItem: CardRecord;
}

interface State {
  /** The kinds of PIN that are on, as the bank has confirmed them. The switches show only that. */
  readonly pins: SecondPins;
  readonly isStaticPinDefined: boolean;
  readonly tries: number;
}

const { userHasPermissions } = PermissionUtils;
const { Block, Warm, Ok, InActive } = EPAYMENT_STATUS;

/** The customer switches the kinds of his card's second PIN on and off. */
export class CardSecondPinStateScreen extends BaseScreen<Props, State> {
  override state: State = {
    pins: secondPinsOf(this.props.cardItem),
    isStaticPinDefined: this.props.cardItem.staticSecondPinActivated ?? false,
    tries: 0,
  };

  private readonly lock = createRef<ConsentLock>();
  private readonly isUnlimited = userHasPermissions(Permissions.CHANGE_UNLIMITED_CARD_SECOND_PIN_STATE);

  private readonly change = (changes: Partial<SecondPins>): void => {
    // Mounts the buttons again, which resets them: a new choice is only shown once the bank has confirmed it.
    this.setState(({ tries }) => ({ tries: tries + 1 }));
    if (!this.isUnlimited && !userHasPermissions(Permissions.CHANGE_LIMITED_CARD_SECOND_PIN_STATE)) {
      this.showError(i18n.general.error, i18n.exceptions.operation_not_permitted_error);
      return;
    }
    void this.order({ ...this.state.pins, ...changes });
  };

  private async order(wanted: SecondPins): Promise<void> {
    const { changeUnlimitedCardSecondPinState, changeCardSecondPinState } = SignServiceNames;
    await this.lock.current?.carryOut({
      preview: async () => {
        const { data } = await Services.changeCardSecondPinStatePreview({
          unlimitedSecondPin: this.isUnlimited,
        });
        return { data: { constraints: data.constraints ?? [] } };
      },
      serviceInfo: {
        type: this.isUnlimited ? 'UNLIMITED_CARD_SECOND_PIN_STATE' : 'CARD_SECOND_PIN_STATE',
        source: { type: 'CARD', value: this.props.cardItem.pan },
        destination: { type: 'PIN' },
      },
      signature: {
        serviceName: this.isUnlimited ? changeUnlimitedCardSecondPinState : changeCardSecondPinState,
        serviceInfo: this.getRequest(wanted),
      },
      needsAllProofs: true,
      writeOrder: (proofs) => this.write(wanted, proofs),
    });
  }

  private getRequest(wanted: SecondPins): object {
    return {
      cardPan: this.props.cardItem.pan,
      activateOtp: wanted.isDynamicOn,
      activateLimitedStaticPin: wanted.isLimitedOn,
      ...(this.isUnlimited && { activateStaticPin: wanted.isStaticOn }),
    };
  }

  private write(wanted: SecondPins, constraints?: Proofs): Order {
    const { changeUnlimitedCardSecondPinState, changeCardSecondPinState } = Services;
    const write = this.isUnlimited ? changeUnlimitedCardSecondPinState : changeCardSecondPinState;
    const { pan } = this.props.cardItem;
    return new Order(write({ ...this.getRequest(wanted), ...(constraints && { constraints }) }), {
      onDone: () => {
        rememberSecondPins(pan, wanted);
        this.setState({ pins: wanted });
      },
      trace: {
        find: () => askForSecondPins(pan, wanted),
        text: i18n.changeSecondPassword.unknownIfSwitched,
      },
    });
  }

  /**
   * Called after a static PIN was set. The bank switches it on for small amounts, or for all amounts if it was so
   * before.
   */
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
    const { pins, tries, isStaticPinDefined } = this.state;
    return (
      <>
        {isBlocked && (
          <PanelContainer panelType="warning" hasMargin={false}>
            <CustomText>{i18n.changeSecondPassword.blockedEpaymentStatusInfo}</CustomText>
          </PanelContainer>
        )}
        <DynamicPinPanel isOn={pins.isDynamicOn} onChange={this.change} />
        <StaticPinPanel
          pins={pins}
          isDefined={isStaticPinDefined}
          isUnlimited={this.isUnlimited}
          tries={tries}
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
      <ScreenView paddingHorizontal={0}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <CardLine pan={this.props.cardItem.pan} />
          {this.renderState()}
        </ScrollView>
        <ConsentLock ref={this.lock} />
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  content: { ...PageContent, gap: 15 },
  blocked: { alignItems: 'center', gap: 20, paddingVertical: 40, paddingHorizontal: 20 },
  sign: { width: 100, height: 100 },
  blockedText: { textAlign: 'center' },
});
