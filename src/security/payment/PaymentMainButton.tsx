import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { Binding } from '#/ui/basics/Binding';
import { CustomButton } from '#/ui/basics/CustomButton';
import { CustomButtonStyles } from '#/ui/basics/CustomButtonStyles';

export interface PaymentMainButtonProps {
  readonly buttonIsDisabled?: boolean;
  readonly mainButtonTitle?: string;
  readonly onMainButtonPress: () => void;
}

/**
 * When the button gets another title than "Continue", all buttons ignore touches for a moment: the second tap of a
 * double tap on "Continue" must not pay.
 */
export const PaymentMainButton = ({
  buttonIsDisabled,
  mainButtonTitle,
  onMainButtonPress,
}: PaymentMainButtonProps): ReactNode => (
  <>
    {mainButtonTitle && mainButtonTitle !== i18n.general.continue && <Binding key={mainButtonTitle} />}
    <CustomButton
      title={mainButtonTitle}
      disable={buttonIsDisabled}
      backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
      onPress={onMainButtonPress}
    />
  </>
);
