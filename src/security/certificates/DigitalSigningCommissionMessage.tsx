import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { Animation } from '#/ui/pictures/Animation';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import { BaseScreen } from '#/ui/base/BaseScreen';
import { CustomText } from '#/ui/basics/CustomText';
import { ScreenView } from '#/ui/screen/ScreenView';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';

/** The commission is paid; from here the enrolment goes on. */
export class DigitalSigningCommissionMessage extends BaseScreen {
  override onBackPress(): void {
    this.navigationPopTo(ScreensName.digitalSigning.enrollment);
  }

  override render(): ReactNode {
    const { digitalSignatureCommissionPaidTitle, digitalSignatureCommissionPaidMessage } =
      i18n.digitalSigning;
    return (
      <ScreenView
        topBarVisible={false}
        footerButtons={[{ text: i18n.general.start, style: 'primary', onPress: () => this.onBackPress() }]}
      >
        <View style={styles.middle}>
          <Animation source={AnimationsLottie.success} loop={false} style={styles.animation} />
          <CustomText kind="heading" fontWeight="bold" style={styles.title}>
            {digitalSignatureCommissionPaidTitle}
          </CustomText>
          <CustomText style={styles.text}>{digitalSignatureCommissionPaidMessage}</CustomText>
        </View>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 15 },
  animation: { width: 150, height: 150 },
  title: { textAlign: 'center', color: Tones.rightText },
  text: { textAlign: 'center' },
}));
