import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { AccessibilityLabels } from '#/utils/AccessibilityLabels';
import { Binding } from '../basics/Binding';
import { CustomButton } from '../basics/CustomButton';
import { CustomButtonStyles } from '../basics/CustomButtonStyles';
import type { SheetHandle } from './SheetHandle';

interface SheetButtonsProps {
  readonly title: string;
  readonly onPress: () => void;
  /** Marks an action that refuses or removes something. */
  readonly isDanger?: boolean;
  /** Disables the main button. */
  readonly disabled?: boolean;
  /** Title of the second button. Without it there is only the main button. */
  readonly secondTitle?: string;
  readonly onSecondPress?: () => void;
  readonly secondIcon?: string;
  readonly secondIconColor?: string;
  /** Gives the buttons test IDs, by which the bank's own tests find them in every language. */
  readonly isLabelled?: boolean;
}

/** The main action of a sheet and, where needed, a second button beside it. */
export const SheetButtons = ({
  title,
  onPress,
  isDanger = false,
  disabled,
  secondTitle,
  onSecondPress,
  secondIcon,
  secondIconColor,
  isLabelled = false,
}: SheetButtonsProps): ReactNode => (
  <View style={styles.row}>
    <CustomButton
      title={title}
      backgroundStyles={[isDanger ? CustomButtonStyles.danger : CustomButtonStyles.primary, styles.button]}
      textStyles={isDanger ? CustomButtonStyles.textDanger : CustomButtonStyles.textPrimary}
      disable={disabled}
      testID={isLabelled ? AccessibilityLabels.MAIN_BUTTON : undefined}
      onPress={onPress}
    />
    {secondTitle ? (
      <CustomButton
        title={secondTitle}
        iconSource={secondIcon}
        iconSize={20}
        iconColor={secondIconColor}
        backgroundStyles={[CustomButtonStyles.secondary, styles.button]}
        textStyles={CustomButtonStyles.textSecondary}
        testID={isLabelled ? AccessibilityLabels.BACK_BUTTON : undefined}
        onPress={onSecondPress}
      />
    ) : null}
  </View>
);

interface ConfirmButtonsProps extends Partial<Omit<SheetButtonsProps, 'onPress' | 'onSecondPress'>> {
  readonly sheet: Pick<SheetHandle<true>, 'close' | 'dismiss'>;
  /**
   * Set when the answer takes effect at once. The buttons then ignore presses at first, so that the second half of a
   * double tap on whatever opened the sheet can't press them.
   */
  readonly binds: boolean;
}

/** "Confirm" and "Cancel". The sheet's answer is `true` or nothing. */
export const ConfirmButtons = ({ sheet, binds, ...buttons }: ConfirmButtonsProps): ReactNode => (
  <>
    {binds && <Binding />}
    <SheetButtons
      title={i18n.general.confirm}
      secondTitle={i18n.general.cancel}
      {...buttons}
      onPress={() => sheet.close(true)}
      onSecondPress={sheet.dismiss}
    />
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  button: { flexGrow: 1, flexBasis: 0, minHeight: 50, margin: 0 },
});
