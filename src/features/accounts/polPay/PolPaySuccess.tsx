import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { Animation, CustomText, Sheet, SheetButtons, type SheetProps } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import { themedStyles } from '#/ui/styles/themedStyles';

interface Props extends SheetProps {
  readonly isActivation: boolean;
}

/** Tells the customer that he must complete the change by an SMS message. Only the button closes this sheet. */
export function PolPaySuccess({ sheet, isActivation }: Props): ReactNode {
  const { polpaySuccessTitle, polpaySuccessHeader, polpaySuccessDescription } = i18n.polpay;
  const word = isActivation ? i18n.login.activate : i18n.otp.mainScreen.deactivate;
  const write = (text: string): string => StringUtils.replacePlaceholders(text, word);
  return (
    <Sheet
      sheet={sheet}
      label={write(polpaySuccessTitle)}
      header={false}
      draggable={false}
      onBack={() => undefined}
      buttons={<SheetButtons title={i18n.general.close} onPress={sheet.dismiss} />}
    >
      <CustomText kind="heading" fontWeight="bold" style={styles.title}>
        {write(polpaySuccessTitle)}
      </CustomText>
      <Animation source={AnimationsLottie.successV2} loop={false} style={styles.mark} />
      <CustomText style={styles.text}>{write(polpaySuccessHeader)}</CustomText>
      <CustomText quiet style={[styles.text, styles.details]}>
        {write(polpaySuccessDescription)}
      </CustomText>
    </Sheet>
  );
}

const styles = themedStyles(() => ({
  title: { marginTop: 15, textAlign: 'center' },
  mark: { width: 100, height: 100, alignSelf: 'center', marginVertical: 15 },
  text: { textAlign: 'center' },
  details: { marginBottom: 15 },
}));
