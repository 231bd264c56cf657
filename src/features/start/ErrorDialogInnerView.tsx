import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { CustomButton } from '#/ui/basics/CustomButton';
import { CustomButtonStyles } from '#/ui/basics/CustomButtonStyles';
import { CustomText } from '#/ui/basics/CustomText';
import { Icon } from '#/ui/basics/Icon';
import { themedStyles } from '#/ui/styles/themedStyles';
import { openSheet, type SheetProps } from '#/ui/sheets/openSheet';
import { Sheet } from '#/ui/sheets/Sheet';
import type { SheetHandle } from '#/ui/sheets/SheetHandle';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { HiddenServerSwitch } from './HiddenServerSwitch';

interface ErrorButton {
  readonly text: string;
  readonly style: 'primary' | 'secondary';
  /** "HELP" is for the button that opens the dialog's help text. */
  readonly onPress: (() => void) | 'HELP';
}

export interface ErrorParams {
  readonly title: string;
  readonly message: string;
  readonly help?: string;
  readonly buttons: readonly ErrorButton[];
}

function ErrorDialogInnerView({ errorParams }: { readonly errorParams: ErrorParams }): ReactNode {
  const { title, message, help, buttons } = errorParams;
  const showHelp = () =>
    GeneralUtils.getCurrentScreen()?.showAlert({
      title,
      message: help,
      cancelable: true,
      closeVisible: true,
    });
  return (
    <View style={styles.body}>
      <Icon icon={Icons.warning} size={35} color={Colors.textDark} />
      <CustomText kind="note" fontWeight="bold" style={styles.title}>
        {title}
      </CustomText>
      <HiddenServerSwitch>
        <CustomText style={styles.message}>{message}</CustomText>
      </HiddenServerSwitch>
      <View style={styles.buttons}>
        {buttons.map(({ text, style, onPress }) => (
          <CustomButton
            key={text}
            title={text}
            backgroundStyles={[CustomButtonStyles[style], styles.button]}
            textStyles={
              style === 'primary' ? CustomButtonStyles.textPrimary : CustomButtonStyles.textSecondary
            }
            onPress={onPress === 'HELP' ? showHelp : onPress}
          />
        ))}
      </View>
    </View>
  );
}

const ErrorDialog = ({
  sheet,
  errorParams,
}: SheetProps & { readonly errorParams: ErrorParams }): ReactNode => (
  <Sheet sheet={sheet} label={errorParams.title} header={false} draggable={false}>
    <ErrorDialogInnerView errorParams={errorParams} />
  </Sheet>
);

/** Opens a dialog that the customer can't dismiss: it closes only when one of its buttons has solved the problem. */
export const showErrorDialog = (errorParams: ErrorParams): SheetHandle =>
  openSheet(ErrorDialog, { errorParams });

const styles = themedStyles(() => ({
  body: { minHeight: Constants.screenHeight / 4, alignItems: 'center', paddingTop: 10, gap: 10 },
  title: { textAlign: 'center' },
  message: { textAlign: 'center' },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', marginTop: 25 },
  button: { flex: 1, height: 50 },
}));
