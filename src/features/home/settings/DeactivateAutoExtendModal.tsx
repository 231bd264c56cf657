import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import {
  Animation,
  CustomButton,
  CustomButtonStyles,
  CustomText,
  Sheet,
  SheetButtons,
  type SheetProps,
  showFailure,
} from '#/kit/ui';
import { User } from '#/models/User';
import { Apis } from '#/network/Apis';
import { Colors } from '#/theme/Colors';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import { themedStyles } from '#/ui/styles/themedStyles';

/** Ends the automatic renewal of the customer's subscription to the bank's SMS messages. */
export function DeactivateAutoExtendModal({ sheet }: SheetProps): ReactNode {
  const [step, setStep] = useState<'question' | 'busy' | 'done'>('question');
  const { title, description, success } = i18n.settingMenus.deActivateSmsAutoExtend;

  const deactivate = async (): Promise<void> => {
    setStep('busy');
    try {
      await Apis.notification.deactivateAutoExtend({ customerId: User.getInstance().cif });
      setStep('done');
    } catch (error) {
      setStep('question');
      showFailure(error);
    }
  };

  return (
    <Sheet sheet={sheet} title={title} loading={step === 'busy'}>
      {step === 'done' ? (
        <View style={styles.body}>
          <Animation source={AnimationsLottie.successV2} loop={false} style={styles.animation} />
          <CustomText fontWeight="bold" style={[styles.text, styles.success]}>
            {success}
          </CustomText>
          <CustomButton
            title={i18n.general.close}
            backgroundStyles={[CustomButtonStyles.secondary, CustomButtonStyles.fullWidth]}
            textStyles={CustomButtonStyles.textSecondary}
            onPress={sheet.dismiss}
          />
        </View>
      ) : (
        <View style={styles.body}>
          <CustomText style={styles.text}>{description}</CustomText>
          <SheetButtons
            title={i18n.general.deactivateAutoExtend}
            secondTitle={i18n.general.cancel}
            onPress={() => void deactivate()}
            onSecondPress={sheet.dismiss}
          />
        </View>
      )}
    </Sheet>
  );
}

const styles = themedStyles(() => ({
  body: { gap: 20 },
  text: { fontSize: 14, lineHeight: 24, textAlign: 'center' },
  animation: { width: 50, height: 50, alignSelf: 'center' },
  success: { color: Colors.succeedTextColor2 },
}));
