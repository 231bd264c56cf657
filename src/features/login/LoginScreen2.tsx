import { createRef, type ReactNode } from 'react';
import { Image, ScrollView, View } from 'react-native';
import { WizardTopView } from '#/app/splash/WizardTopView';
import { CustomerImages } from '#/theme/CustomerImages';
import { BaseScreen } from '#/ui/BaseScreen';
import { Elevation } from '#/ui/elevation';
import { FlagSecureModule } from '#/ui/NavigationHelpers';
import { PanelContainer } from '#/ui/PanelContainer';
import { ScreenView } from '#/ui/ScreenView';
import { themedStyles } from '#/ui/themedStyles';
import { CrashReporter } from '#/utils/CrashReporter';
import { LoginComponent } from './LoginComponent';

const PICTURE_HEIGHT = 290;

/** Where every road to a login ends in builds of login template V3. */
export class LoginScreen2 extends BaseScreen {
  private readonly login = createRef<LoginComponent>();

  override componentDidMount(): void {
    CrashReporter.getInstance().uploadFiles();
  }

  override onShow(): void {
    FlagSecureModule.set();
  }

  override onBackPress(): void {
    this.login.current?.handleStepOrExitApp();
  }

  override render(): ReactNode {
    return (
      <ScreenView topBarVisible={false}>
        <WizardTopView isSplash={false} />
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          <View style={styles.picture}>
            <Image source={CustomerImages.loginHeaderBackground} style={styles.image} resizeMode="cover" />
          </View>
          <PanelContainer style={[styles.panel, Elevation.tile]}>
            <LoginComponent ref={this.login} />
          </PanelContainer>
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  content: { flexGrow: 1, paddingBottom: 30 },
  picture: { height: PICTURE_HEIGHT, marginBottom: -55 },
  image: { width: '100%', height: '100%' },
  panel: { marginHorizontal: 15, paddingVertical: 20 },
}));
