import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { CustomButton } from '#/ui/basics/CustomButton';
import { CustomButtonStyles } from '#/ui/basics/CustomButtonStyles';
import { DOUBLE_TAP } from '#/platform/doubleTap';

export interface PaymentMainButtonProps {
  readonly buttonIsDisabled?: boolean;
  readonly mainButtonTitle?: string;
  readonly onMainButtonPress: () => void;
}

/** Another title, another button: a double tap on "Continue" must not pay. */
export const PaymentMainButton = (props: PaymentMainButtonProps): ReactNode => (
  <FreshButton key={props.mainButtonTitle} {...props} />
);

function FreshButton({
  buttonIsDisabled,
  mainButtonTitle,
  onMainButtonPress,
}: PaymentMainButtonProps): ReactNode {
  const [isFresh, setFresh] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setFresh(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View pointerEvents={isFresh ? 'none' : 'auto'}>
      <CustomButton
        title={mainButtonTitle}
        disable={buttonIsDisabled}
        backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
        onPress={onMainButtonPress}
      />
    </View>
  );
}
