import { Component, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { themedStyles } from '../styles/themedStyles';

export interface CustomCheckBoxProps {
  defaultValue?: boolean;
  onChangeCheckBoxValue?: (value: boolean) => void;
  title?: string;
  fontSize?: number;
  tickColor?: string;
  fontColor?: string;
  backgroundStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

export class CustomCheckBox extends Component<CustomCheckBoxProps, { readonly checkValue: boolean }> {
  override state = { checkValue: this.props.defaultValue ?? false };

  getValue = (): boolean => this.state.checkValue;

  getType = (): 'input' => 'input';

  private readonly toggle = (): void => {
    const checkValue = !this.state.checkValue;
    this.setState({ checkValue }, () => this.props.onChangeCheckBoxValue?.(checkValue));
  };

  override render(): ReactNode {
    const {
      title,
      fontSize,
      tickColor = Colors.succeedTextColor2,
      fontColor = CustomerColors.primaryShade,
      backgroundStyle,
      accessibilityLabel = title,
    } = this.props;
    const { checkValue } = this.state;
    const side = fontSize === undefined ? 22 : fontSize + 2;
    return (
      <Pressable
        accessibilityRole="checkbox"
        repeats
        accessibilityLabel={accessibilityLabel}
        aria-checked={checkValue}
        // Not larger: the touch areas of two boxes, one below the other, must not overlap.
        hitSlop={12}
        onPress={this.toggle}
        style={[styles.row, backgroundStyle]}
      >
        <View style={[styles.box, { width: side, height: side }, checkValue && { borderColor: tickColor }]}>
          {checkValue && <Icon icon={Icons.tick} size={fontSize ?? 20} color={tickColor} resizable={false} />}
        </View>
        {title ? (
          <CustomText style={[styles.title, { fontSize: fontSize ?? 12, color: fontColor }]}>
            {title}
          </CustomText>
        ) : null}
      </Pressable>
    );
  }
}

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Colors.textDark2,
    borderRadius: 3,
    backgroundColor: Colors.screenBackgroundColor,
  },
  title: { flexShrink: 1, marginStart: 5, top: 1, lineHeight: 20 },
}));
