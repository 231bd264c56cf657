import { type ReactNode } from 'react';
import { View } from 'react-native';
import { BrandSwitch } from '../inputs/BrandSwitch';
import { CustomText } from '../basics/CustomText';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';
import { errorText, type FormFieldValue, isOn } from './FormField';
import { FormFieldComponent, type FormFieldProps } from './FormFieldComponent';

export interface CustomSwitchProps extends FormFieldProps {
  readonly title?: string;
  /** The bank may send a text instead of a flag; off when absent. */
  readonly defaultValue?: boolean | string;
  /** Parent components use this name, spelling mistake included. */
  readonly onSwichChanged?: (isOn: boolean) => void;
}

/** A switch for yes or no, so it always has a value. */
export class CustomSwitch extends FormFieldComponent<CustomSwitchProps, { readonly switchValue: boolean }> {
  override state = { switchValue: isOn(this.props.defaultValue) };

  getValue(): FormFieldValue<string> {
    const { id, required } = this.props;
    return { id, value: String(this.state.switchValue), required };
  }

  onSwitchValueChange = (switchValue: boolean): void => {
    this.setState({ switchValue });
    this.clearError();
    this.props.onSwichChanged?.(switchValue);
  };

  override render(): ReactNode {
    const { title } = this.props;
    const error = this.getError() ? errorText(this.getErrorMessage()) : undefined;
    return (
      <View>
        {error && (
          <CustomText kind="caption" style={styles.error}>
            {error}
          </CustomText>
        )}
        <View style={styles.row}>
          <CustomText style={styles.title}>{title}</CustomText>
          <BrandSwitch
            accessibilityLabel={title}
            value={this.state.switchValue}
            onValueChange={this.onSwitchValueChange}
            disabled={this.isReadOnly}
          />
        </View>
      </View>
    );
  }
}

const styles = themedStyles(() => ({
  error: { color: Tones.wrongText },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 15 },
  title: { flex: 1 },
}));
