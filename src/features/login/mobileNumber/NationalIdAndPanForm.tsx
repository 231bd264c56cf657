import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText } from '#/kit/ui';
import { findIdentityProblem, type Identity, IdentityFields, NO_IDENTITY } from '../proof/IdentityFields';
import { RoadSession } from '../proof/RoadSession';
import { NumberStep } from './NumberStep';

interface State {
  readonly identity: Identity;
}

/** The first step of changing the mobile number without a login: national code and card number. */
export class NationalIdAndPanForm extends BaseScreen<object, State> {
  override state: State = { identity: NO_IDENTITY };
  private readonly session = new RoadSession();

  override componentWillUnmount(): void {
    this.session.close();
  }

  private readonly submitFormData = async (): Promise<void> => {
    Keyboard.dismiss();
    const { identity } = this.state;
    const problem = findIdentityProblem(identity);
    if (problem) {
      this.showMistake(...problem);
      return;
    }
    const answer = await this.veil(() => this.session.open(identity), 'exceptions.loginWithPanAndNationalId');
    if (!answer) return;
    this.navigateTo({
      screenName: ScreensName.mobileNumberManagement.validateUserCardInfo,
      title: i18n.login.registerEditMobileNumber,
      passProps: { panNumber: identity.panNumber, beforeLogin: true },
    });
  };

  override render(): ReactNode {
    return (
      <NumberStep
        beforeLogin
        step="LOGIN_WITH_PAN_NATIONAL_ID"
        action={i18n.general.continue}
        onPress={() => void this.submitFormData()}
      >
        <CustomText>{i18n.general.fillUpTheForm}</CustomText>
        <IdentityFields identity={this.state.identity} onChange={(identity) => this.setState({ identity })} />
      </NumberStep>
    );
  }
}
