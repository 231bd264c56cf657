import { createRef, type ReactNode } from 'react';
import { initConfig, updateSessionAndSetUser } from '#/app/loginHelpers';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { LoginApi } from '#/network/apis/LoginApi';
import { Services } from '#/network/Services';
import { SessionManager } from '#/network/SessionManager';
import { BaseComponent } from '#/ui/BaseComponent';
import { ScreenLoader } from '#/ui/ScreenLoader';
import { ExceptionMessageResolver } from '#/utils/ExceptionMessageResolver';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { UserPassStep } from './UserPassStep';

/** Carries one login from the credentials to the home screen. */
export class LoginComponent extends BaseComponent {
  private readonly loader = createRef<ScreenLoader>();

  handleStepOrExitApp = (): void => this.exitApp();

  authenticate = async (username: string, password: string, type: string): Promise<void> => {
    if (!username || !password) {
      this.showError(i18n.validation.fillBlankInputs);
      return;
    }
    this.loader.current?.setLoading(true);
    try {
      await this.login(username, password, type);
    } catch (error) {
      this.showError(ExceptionMessageResolver.getMessage(error));
    } finally {
      this.loader.current?.setLoading(false);
    }
  };

  private async login(username: string, password: string, type: string): Promise<void> {
    const loginResponse = await LoginApi.login({ username, password, type });
    if (!loginResponse.headers['set-cookie']) {
      this.showError(i18n.exceptions.session_expire_error);
      return;
    }
    await updateSessionAndSetUser({ username, password, isBiometric: false, loginResponse });
    if (loginResponse.data.constraints?.length) {
      // No step for a second factor stands yet, and a session without one opens nothing.
      Services.logout().catch(() => undefined);
      SessionManager.clearData();
      this.showError(i18n.exceptions.general_error);
      return;
    }
    System.getInstance().isTemporarySession = false;
    await initConfig();
    GeneralUtils.getCurrentScreen()?.resetToHomeScreen();
  }

  override render(): ReactNode {
    return (
      <>
        <UserPassStep onSubmit={this.authenticate} />
        <ScreenLoader ref={this.loader} />
      </>
    );
  }
}
