import type { ReactNode } from 'react';
import { AppConstants } from '#/app/AppConstants';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { Icons } from '#/theme/Icons';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { BaseComponent } from '../base/BaseComponent';
import { CustomTextInput } from './CustomTextInput';

interface Props {
  readonly placeholder?: string;
  readonly defaultValue?: string;
  readonly required?: boolean;
  readonly maxLength?: number;
  readonly onChange?: (number: string) => void;
}

/** A mobile number, typed or chosen from the phone's contacts. */
export class MobileField extends BaseComponent<Props, { readonly number: string }> {
  override state = { number: this.props.defaultValue ?? '' };

  getValue = () => ({ value: this.state.number });

  clear = (): void => this.change('');

  private readonly change = (number: string): void => {
    this.setState({ number });
    this.props.onChange?.(number);
  };

  private readonly chooseContact = (): void =>
    GeneralUtils.getCurrentScreen()?.navigateTo({
      screenName: ScreensName.phoneContactList,
      title: i18n.topUp.contactsList,
      isModal: true,
      passProps: { getPhoneNumberFromContactsModal: this.change },
    });

  override render(): ReactNode {
    const { placeholder = i18n.cardlessCash.receiverMobileNumber, required, maxLength } = this.props;
    return (
      <CustomTextInput
        value={this.state.number}
        onChangeText={this.change}
        placeholder={placeholder}
        required={required}
        type={AppConstants.textInputTypes.PHONE}
        keyboardType="numeric"
        number
        maxLength={maxLength}
        clearButton
        onClearButtonPress={this.clear}
        buttons={[
          {
            icon: Icons.addContacts,
            iconSize: 25,
            onPress: this.chooseContact,
            accessibilityLabel: i18n.topUp.contactsList,
          },
        ]}
      />
    );
  }
}
