import { createRef, type ReactNode } from 'react';
import { Animated, Easing } from 'react-native';
import { i18n, reInitI18n } from '#/i18n';
import { Services } from '#/network/Services';
import { buildConfig } from '#/platform/buildConfig';
import { storage } from '#/platform/storage';
import { BaseScreen } from '#/ui/base/BaseScreen';
import { useNativeDriver } from '#/ui/styles/motion';
import { CheckVpnStatusModule } from '#/ui/base/windowGuards';
import type { SheetHandle } from '#/ui/sheets/SheetHandle';
import { ScreenLoader } from '#/ui/screen/ScreenLoader';
import { ScreenView } from '#/ui/screen/ScreenView';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { AppConfig, ReadyState } from '#/app/AppConfig';
import { AppConfiguration } from '#/utils/configuration/AppConfiguration';
import { AppConstants } from '#/app/AppConstants';
import { checkCustomerAlreadyExist } from '#/utils/customer/phoneOwner';
import { hasMobileBankRoad } from '#/utils/login/signUpMethods';
import { Migrations } from '#/utils/update/Migrations';
import { ScreensName } from '#/app/ScreensName';
import { System, type UpdateInfo } from '#/app/System';
import type { ErrorParams } from './ErrorDialogInnerView';
import { loadMissingConfiguration } from './loadConfiguration';
import { prepareLogin } from './prepareLogin';
import { SplashLogo, SplashVersion } from './SplashLogo';

const WITHOUT_CACHE = 'IGNORE_CACHING';
/**
 * The longest time that the start waits for the bank's own wording of the app's texts, in milliseconds. The texts may
 * still arrive later.
 */
const LONGEST_WAIT = 3000;

const KEYS = AppConstants.ASYNC_STORAGE_KEYS;
const ignore = (): void => undefined;
const loadDialog = () => import('./ErrorDialogInnerView');

/** Whether people whom the bank doesn't know yet can become its customers in this app. */
const canBecomeCustomer = (): boolean =>
  System.getInstance().mivoServerConfigs.loginMenuList.some(
    ({ name }) => name === ScreensName.defineCustomer.enrollment,
  );

/** The first screen of login template V3. The next screen opens only once the bank's configuration is loaded. */
export class Splash2 extends BaseScreen {
  private readonly logoOpacityAnim = new Animated.Value(0);
  private readonly logoScaleAnim = new Animated.Value(1);
  private readonly loader = createRef<ScreenLoader>();
  private dialog?: SheetHandle;
  /**
   * What must be finished before the bank is asked for its configuration: the logo's animation and the checks of the
   * device.
   */
  private readonly awaited = new Set(['logo', 'device'] as const);
  /** True once this screen is opening the next one or has been unmounted. */
  private isLeaving = false;

  override componentDidMount(): void {
    this.animateLogo();
    // If the app can't load its stored settings, it stays on this screen: it could talk to the wrong server.
    AppConfiguration.initClientConfigs().then(() => {
      // The customer's language is known only now, so the texts must render again.
      this.forceUpdate();
      void prepareLogin();
      // Loads the code of the error dialog in advance: once the connection is lost, a browser couldn't fetch it.
      loadDialog().catch(ignore);
      void Migrations.run().then(this.resolvePreRequirements);
    }, ignore);
  }

  override componentWillUnmount(): void {
    this.isLeaving = true;
  }

  private animateLogo(): void {
    const { logoOpacityAnim, logoScaleAnim } = this;
    Animated.sequence([
      Animated.timing(logoOpacityAnim, { toValue: 1, duration: 500, useNativeDriver }),
      Animated.timing(logoScaleAnim, {
        toValue: 0.8,
        delay: 800,
        duration: 1000,
        easing: Easing.inOut(Easing.exp),
        useNativeDriver,
      }),
    ]).start(() => this.arrive('logo'));
  }

  private resolvePreRequirements = async (): Promise<void> => {
    const isPinningBuild = buildConfig.USE_PLAIN_CLIENT === 'false';
    if (isPinningBuild && (await CheckVpnStatusModule.checkVpnStatus().catch(() => false))) {
      void this.showErrorDialog({
        title: i18n.exceptions.checkVPNtitle,
        message: i18n.exceptions.checkVPNDescription,
        buttons: [{ text: i18n.general.understood, style: 'primary', onPress: this.continueWithVpn }],
      });
    } else {
      this.arrive('device');
    }
  };

  private continueWithVpn = (): void => {
    this.closeDialog();
    this.arrive('device');
  };

  private arrive(what: 'logo' | 'device'): void {
    if (this.awaited.delete(what) && this.awaited.size === 0) void this.tryToGetConfigs();
  }

  private closeDialog(): void {
    this.dialog?.dismiss();
    this.dialog = undefined;
  }

  private tryToGetConfigs = async (): Promise<void> => {
    if (this.isLeaving) return;
    this.closeDialog();
    this.toggleLoading(true);
    try {
      await loadMissingConfiguration();
    } catch {
      if (!this.isLeaving) this.showConnectionError();
      return;
    }
    const update = GeneralUtils.getUpdateInfo();
    const next = update?.forceUpdate ? this.showUpdate(update) : this.handleNextScreen();
    next.catch(() => this.showError(i18n.exceptions.general_error));
  };

  private showConnectionError(): void {
    this.toggleLoading(false);
    void this.showErrorDialog({
      title: i18n.exceptions.connection_failed_title,
      message: i18n.exceptions.connection_failed,
      buttons: [
        { text: i18n.general.tryAgain, style: 'primary', onPress: () => void this.tryToGetConfigs() },
      ],
    });
  }

  private async showErrorDialog(errorParams: ErrorParams): Promise<void> {
    const { showErrorDialog } = await loadDialog();
    this.closeDialog();
    this.dialog = showErrorDialog(errorParams);
  }

  /** Shows an update that the customer can't skip: the app stays on this screen until it is installed. */
  private async showUpdate(update: UpdateInfo): Promise<void> {
    this.toggleLoading(false);
    const { showUpdate } = await import('#/ui/update/UpdateModal');
    showUpdate(update);
  }

  private async handleNextScreen(): Promise<void> {
    if (this.isLeaving) return;
    this.isLeaving = true;
    const isKnown = await checkCustomerAlreadyExist();
    await Promise.race([
      this.updateCustomerResources(),
      new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT)),
    ]);
    this.toggleLoading(false);
    if (!isKnown && canBecomeCustomer()) {
      this.resetToScreen({ screenName: ScreensName.customerOrNotScreen });
    } else if (!isKnown && hasMobileBankRoad('signup')) {
      this.resetToScreen({ screenName: ScreensName.loginOrSignupScreen, passProps: { noBackNeed: true } });
    } else {
      this.resetToMobileBankLoginScreen();
    }
  }

  /** Loads the bank's own wording of some texts. If that fails, the app shows its built-in texts. */
  private async updateCustomerResources(): Promise<void> {
    if (AppConfig.getInstance().configsIsReady !== ReadyState.OK) return;
    const { currentLocale } = System.getInstance().themeConfig.localeSetting;
    const [hashKey, listKey] = [KEYS.LANGUAGE_CHANGE_LIST_HASH_CODE, KEYS.LANGUAGE_CHANGE_LIST].map(
      (key) => `${currentLocale}_${key}`,
    ) as [string, string];
    try {
      const { data } = await Services.getLanguageChangeList(WITHOUT_CACHE);
      const { hash = '', content = {} } = data.file;
      reInitI18n(content);
      await storage.setMany([
        [hashKey, hash],
        [listKey, JSON.stringify(content)],
      ]);
    } catch {
      await storage.setMany([hashKey, listKey].map((key) => [key, ''])).catch(ignore);
    }
  }

  private toggleLoading(loading: boolean): void {
    this.loader.current?.setLoading(loading);
  }

  override render(): ReactNode {
    return (
      <ScreenView topBarVisible={false}>
        <SplashLogo opacity={this.logoOpacityAnim} scale={this.logoScaleAnim} />
        <SplashVersion />
        <ScreenLoader ref={this.loader} />
      </ScreenView>
    );
  }
}
