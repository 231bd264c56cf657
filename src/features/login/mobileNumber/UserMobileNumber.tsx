import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText } from '#/kit/ui';
import { Services } from '#/kit/utils';
import { OwnNumberField } from '../proof/OwnNumberField';
import { type NumberRoadProps, NumberStep, tellNumberRefusal } from './NumberStep';

interface State {
  readonly mobileNumber: string;
}

/** Asks for the mobile number to which the bank is to send its messages and codes. */
export class UserMobileNumber extends BaseScreen<NumberRoadProps, State> {
  override state: State = { mobileNumber: '' };

  private readonly generateTicket = async (): Promise<void> => {
    Keyboard.dismiss();
    const { mobileNumber } = this.state;
    if (!/^\d{11}$/.test(mobileNumber)) {
      this.showMistake(i18n.giftCard.mobileNumberInvalid);
      return;
    }
    const { beforeLogin, updateMobileNumber } = this.props;
    const answer = await this.veil(
      () => Services.generateTicketForEditMobileNumber({ mobileNumber }),
      (error) => tellNumberRefusal(this, error),
    );
    if (!answer) return;
    this.navigateTo({
      screenName: ScreensName.mobileNumberManagement.validateTicket,
      title: i18n.login.registerEditMobileNumber,
      passProps: { mobileNumber, beforeLogin, updateMobileNumber },
    });
  };

  override render(): ReactNode {
    return (
      <NumberStep
        title={this.props.title || i18n.settingMenus.changeMobileNumber.title}
        beforeLogin={this.props.beforeLogin}
        step="GET_USER_NEW_MOBILE_NUMBER"
        action={i18n.general.continue}
        onPress={() => void this.generateTicket()}
      >
        <CustomText>{i18n.messages.enterTransactionsSmsMobileNumber}</CustomText>
        <OwnNumberField
          value={this.state.mobileNumber}
          onChange={(mobileNumber) => this.setState({ mobileNumber })}
          required
        />
      </NumberStep>
    );
  }
}
