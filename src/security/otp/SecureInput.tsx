import { Component, createRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { Icons } from '#/theme/Icons';
import { CustomText } from '#/ui/basics/CustomText';
import { themedStyles } from '#/ui/styles/themedStyles';
import { OtpSmsInput } from './OtpSmsInput';

export interface SecureInputProps {
  /**
   * True if the customer types the activation code, in a field that hides it like a password. False if the code arrives
   * as a link: then there is no field, only `hint`.
   */
  readonly isContentHidden: boolean;
  readonly maxLength?: number;
  readonly title: string;
  readonly hint: string;
  readonly placeHolder: string;
  readonly tryAgain: () => void;
}

/** Field for the code that activates a generator of one-time passwords. */
export class SecureInput extends Component<SecureInputProps, { readonly verificationCode: string }> {
  override state = { verificationCode: '' };
  private readonly input = createRef<OtpSmsInput>();

  getVerificationCode = (): string => this.state.verificationCode;
  clearInput = (): void => this.setState({ verificationCode: '' });
  startInputCounting = (): void => this.input.current?.startCounting();
  setInputLoading = (loading: boolean): void => this.input.current?.setLoading(loading);
  restartOtpSmsInputListener = (old?: string): void => this.input.current?.restartListener(old);

  override render(): ReactNode {
    const { isContentHidden, maxLength, title, hint, placeHolder, tryAgain } = this.props;
    if (!isContentHidden) return <CustomText>{hint}</CustomText>;
    return (
      <View style={styles.entry}>
        <CustomText>{title}</CustomText>
        <OtpSmsInput
          ref={this.input}
          value={this.state.verificationCode}
          onChangeText={(text) => this.setState({ verificationCode: text })}
          placeholder={placeHolder}
          icon={Icons.lock}
          keyboardType="numeric"
          secureTextEntry
          required
          maxLength={maxLength}
          hasStickButton
          onStickButtonPress={tryAgain}
        />
      </View>
    );
  }
}

const styles = themedStyles(() => ({
  entry: { gap: 10 },
}));
