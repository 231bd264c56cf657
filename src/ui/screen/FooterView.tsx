import { Component, type ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { i18n } from '#/i18n';
import { Pressable } from '#/platform/pressable';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { CustomButton } from '../basics/CustomButton';
import { CustomButtonStyles } from '../basics/CustomButtonStyles';
import { CustomCheckBox } from '../inputs/CustomCheckBox';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { Loader } from '../basics/Loader';
import { TIGHT_TEXT } from '../styles/grown';
import { themedStyles } from '../styles/themedStyles';

export interface FooterButton {
  readonly text?: string;
  readonly icon?: string;
  readonly onPress?: () => void;
  readonly disable?: boolean;
  readonly loading?: boolean;
  /** "danger" is for buttons that refuse or remove something. */
  readonly style?: 'primary' | 'secondary' | 'danger' | 'link';
  readonly customColor?: string;
  readonly testID?: string;
}

export type FooterButtonsStyle = 'default' | 'flat' | 'link' | 'column';

export interface FooterViewProps {
  footerButtons: readonly FooterButton[];
  footerButtonsStyle: FooterButtonsStyle;
  footerButtonsAlign: ViewStyle['justifyContent'];
  footerBackgroundColor?: string;
  hasCheckBoxView: boolean;
  checkBoxMessage: string;
  onCheckboxChange: (value: boolean) => void;
}

interface State {
  /** Set by `setFooterButtons`. From then on the `footerButtons` property is ignored. */
  readonly buttons?: readonly FooterButton[];
}

export class FooterView extends Component<FooterViewProps, State> {
  override state: State = {};

  setFooterButtons = (buttons: readonly FooterButton[]): void => this.setState({ buttons });

  override render(): ReactNode {
    const {
      footerButtonsStyle,
      footerButtonsAlign,
      footerBackgroundColor,
      hasCheckBoxView,
      checkBoxMessage,
      onCheckboxChange,
    } = this.props;
    const buttons = this.state.buttons ?? this.props.footerButtons;
    return (
      <>
        {hasCheckBoxView && (
          <CustomCheckBox
            title={checkBoxMessage}
            fontSize={14}
            fontColor={Colors.textDark}
            backgroundStyle={styles.checkBox}
            onChangeCheckBoxValue={onCheckboxChange}
          />
        )}
        <View
          style={[
            styles.row,
            footerButtonsStyle === 'column' && styles.column,
            { justifyContent: footerButtonsAlign, backgroundColor: footerBackgroundColor },
          ]}
        >
          {buttons.map((button, index) => (
            <ButtonOfKind key={index} button={button} kind={footerButtonsStyle} />
          ))}
        </View>
      </>
    );
  }
}

const LOOKS = {
  primary: { frame: 'primary', text: 'textPrimary' },
  secondary: { frame: 'secondary', text: 'textSecondary' },
  danger: { frame: 'danger', text: 'textDanger' },
  // In a column, footer buttons with the style "link" look like the other buttons.
  link: { frame: 'primary', text: 'textPrimary' },
} as const;

interface ButtonOfKindProps {
  button: FooterButton;
  kind: FooterButtonsStyle;
}

function ButtonOfKind({ button, kind }: ButtonOfKindProps): ReactNode {
  const { loading = false, style, customColor } = button;
  if (loading && kind !== 'column') {
    return (
      <View
        accessible
        role="progressbar"
        aria-label={i18n.general.pleaseWait}
        style={[styles.loading, kind === 'default' && styles.share]}
      >
        <Loader loading width={50} height={20} />
      </View>
    );
  }
  if (kind === 'flat') return <PlainButton button={button} color={Colors.white} isFlat />;
  if (kind === 'link')
    return <PlainButton button={button} color={customColor ?? CustomerColors.primaryShade} />;
  if (kind === 'default' && style === 'link') {
    return (
      <View style={styles.share}>
        <PlainButton button={button} color={CustomerColors.primaryShade} />
      </View>
    );
  }
  const { text, icon, onPress, disable, testID } = button;
  const look = LOOKS[style ?? 'primary'];
  return (
    <View style={kind === 'column' ? styles.wide : styles.share}>
      <CustomButton
        title={text}
        iconSource={icon}
        iconSize={20}
        iconColor={style === 'secondary' ? CustomerColors.primary : Colors.white}
        backgroundStyles={[CustomButtonStyles[look.frame], CustomButtonStyles.fullWidth, styles.frame]}
        textStyles={CustomButtonStyles[look.text]}
        disable={disable}
        testID={testID}
        onPress={onPress}
      />
    </View>
  );
}

interface PlainButtonProps {
  button: FooterButton;
  color: string;
  isFlat?: boolean;
}

/** A button without a frame, with icon and text. */
function PlainButton({ button, color, isFlat = false }: PlainButtonProps): ReactNode {
  const { text, icon, onPress, disable = false, testID } = button;
  const shade = disable && !isFlat ? Colors.textDark2 : color;
  return (
    <Pressable
      accessibilityRole="button"
      testID={testID}
      disabled={disable}
      hitSlop={5}
      onPress={() => onPress?.()}
      style={({ pressed }) => [
        styles.plain,
        // A text of one word must not shrink, or the word would be broken.
        text?.includes(' ') && styles.shrinking,
        pressed && styles.pressed,
        disable && isFlat && styles.disabledFlat,
      ]}
    >
      {icon ? <Icon icon={icon} size={22} color={shade} style={styles.plainIcon} /> : null}
      <CustomText
        fontWeight={isFlat ? 'normal' : 'bold'}
        maxFontSizeMultiplier={TIGHT_TEXT}
        style={[styles.plainText, { color: shade }]}
      >
        {text}
      </CustomText>
    </Pressable>
  );
}

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'stretch', gap: 10, paddingHorizontal: 15, paddingVertical: 10 },
  column: { flexDirection: 'column' },
  checkBox: {
    minHeight: 44,
    paddingHorizontal: 15,
    backgroundColor: Colors.screenBackgroundColor,
  },
  share: { flex: 1, justifyContent: 'center' },
  // As high as the button beside it, whose text may need two lines.
  frame: { flexGrow: 1 },
  wide: { width: '100%' },
  loading: { height: 50, alignItems: 'center', justifyContent: 'center' },
  plain: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  shrinking: { flexShrink: 1 },
  plainText: { flexShrink: 1 },
  pressed: { opacity: 0.5 },
  disabledFlat: { opacity: 0.4 },
  plainIcon: { marginEnd: 5 },
}));
