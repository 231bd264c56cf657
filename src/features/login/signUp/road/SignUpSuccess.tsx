import { createRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Animation, BaseScreen, CustomText, ScreenView } from '#/kit/ui';
import { SessionManager } from '#/kit/utils';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';
import { themedStyles } from '#/ui/styles/themedStyles';
import { modeOf } from '../roads';

const PAUSE = 500;

/** Says that the login, or the new password, is ready. */
export class SignUpSuccess extends BaseScreen {
  private readonly mark = createRef<Animation>();
  private timer?: ReturnType<typeof setTimeout>;

  override componentDidMount(): void {
    this.timer = setTimeout(() => this.mark.current?.play(), PAUSE);
  }

  override componentWillUnmount(): void {
    clearTimeout(this.timer);
  }

  private readonly closeReceipt = (): void => {
    if (SessionManager.isLogin()) this.resetToHomeScreen();
    else this.resetToMobileBankLoginScreen();
  };

  override render(): ReactNode {
    return (
      <ScreenView footerButtons={[{ text: i18n.general.close, onPress: this.closeReceipt }]}>
        <View style={styles.content}>
          <Animation
            ref={this.mark}
            source={AnimationsLottie.success}
            autoPlay={false}
            loop={false}
            style={styles.mark}
          />
          <CustomText kind="heading" fontWeight="bold" style={styles.text}>
            {`${modeOf()} ${i18n.general.success}`}
          </CustomText>
        </View>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 15 },
  mark: { width: 60, height: 60 },
  text: { textAlign: 'center' },
}));
