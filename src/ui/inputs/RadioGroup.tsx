import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomText } from '../basics/CustomText';
import { RadioButton } from './RadioButton';

interface RadioOption<Value> {
  readonly title: string;
  /** Compared with `===`, so an equal copy of a record doesn't match. */
  readonly value: Value;
  readonly color?: string;
  readonly fontWeight?: 'normal' | 'bold';
  readonly onEditPress?: () => void;
}

export interface RadioGroupProps<Value> {
  readonly options?: readonly RadioOption<Value>[];
  /** Read once, when the group mounts. */
  readonly defaultSelectedValue?: Value;
  readonly orientation?: 'horizontal' | 'vertical';
  readonly label?: string;
  readonly labelVisible?: boolean;
  readonly selectedColor?: string;
  readonly onSelectionChange?: (value: Value) => void;
}

/** A group of options, one of which can be chosen. */
export class RadioGroup<Value = string> extends Component<
  RadioGroupProps<Value>,
  { readonly value?: Value }
> {
  override state = { value: this.props.defaultSelectedValue };

  getValue = (): Value | undefined => this.state.value;

  /** Changes the choice without calling `onSelectionChange`. */
  setValue = (value?: Value): void => this.setState({ value });

  private readonly choose = (value: Value): void => {
    if (value !== this.state.value) this.setState({ value }, () => this.props.onSelectionChange?.(value));
  };

  override render(): ReactNode {
    const {
      options = [],
      orientation = 'horizontal',
      label,
      labelVisible = false,
      selectedColor,
    } = this.props;
    return (
      <View
        role="radiogroup"
        aria-label={label}
        style={[styles.group, orientation === 'horizontal' ? styles.row : styles.column]}
      >
        {labelVisible && <CustomText style={styles.label}>{label}</CustomText>}
        {options.map(({ title, value, color, fontWeight, onEditPress }, index) => (
          <RadioButton
            key={index}
            title={title}
            color={color}
            fontWeight={fontWeight}
            onEditPress={onEditPress}
            selectedColor={selectedColor}
            selected={value === this.state.value}
            onOptionPress={() => this.choose(value)}
          />
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  group: { width: '100%' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  column: { alignItems: 'flex-start' },
  label: { marginEnd: 10 },
});
