import { createRef, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen } from '#/kit/ui';
import { CardFields } from '../proof/CardFields';
import { type NumberRoadProps, NumberStep, tellNumberRefusal } from './NumberStep';

interface ValidateUserCardInfoProps extends NumberRoadProps {
  readonly panNumber: string;
}

/** The customer proves that he holds the card. */
export class ValidateUserCardInfo extends BaseScreen<ValidateUserCardInfoProps> {
  private readonly fields = createRef<CardFields>();

  private readonly submitCardData = async (): Promise<void> => {
    Keyboard.dismiss();
    const showCard = this.fields.current?.prepareProof();
    if (!showCard) return;
    const isShown = await this.veil(showCard, (error) => tellNumberRefusal(this, error));
    if (!isShown) return;
    this.navigateTo({
      screenName: ScreensName.mobileNumberManagement.userMobileNumber,
      title: i18n.login.registerEditMobileNumber,
      passProps: { beforeLogin: true },
    });
  };

  override render(): ReactNode {
    return (
      <NumberStep
        beforeLogin
        step="GET_USER_CARD_INFORMATION"
        action={i18n.general.confirm}
        onPress={() => void this.submitCardData()}
      >
        <CardFields ref={this.fields} pan={this.props.panNumber} />
      </NumberStep>
    );
  }
}
