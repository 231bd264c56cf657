import type { ReactNode } from 'react';
import type { TextGroup } from '#/i18n';
import type { StatusBarOptions } from '#/platform/navigation';
import type { PlainScreenName, ScreenName, ScreenProps } from './ScreenProps';
import type { ScreensName } from './ScreensName';

export type TransitionName = 'default' | 'fade' | 'fadeAndZoom';

/** The name of a screen, with the properties that it needs. */
export type ScreenChoice =
  | { readonly screenName: PlainScreenName; readonly passProps?: undefined }
  | {
      [Name in ScreenName]: { readonly screenName: Name; readonly passProps: ScreenProps[Name] };
    }[ScreenName];

interface OpeningOptions {
  readonly title?: string;
  readonly isModal?: boolean;
  /** The last screen of a flow: the back button leads to the root of the stack. */
  readonly isLastScreen?: boolean;
  readonly popGesture?: boolean;
  readonly statusBar?: StatusBarOptions;
  readonly animation?: TransitionName;
  readonly callback?: () => void;
}

export type ScreenOpening = ScreenChoice & OpeningOptions;

export type OtpLoginProps = ScreenProps[typeof ScreensName.otp.loginScreen];

export type ScreenReset = ScreenChoice & Pick<OpeningOptions, 'title' | 'statusBar' | 'callback'>;

export type AlertButtonStyle = 'default' | 'success' | 'info' | 'warning' | 'danger' | 'primary';

export interface AlertButton {
  readonly text: string;
  readonly onPress?: () => void;
  readonly style?: AlertButtonStyle;
}

export interface AlertOptions {
  readonly title?: string;
  readonly icon?: string;
  readonly iconSize?: number;
  readonly iconColor?: string;
  readonly message?: string;
  /** Content that the alert shows instead of `message`. */
  readonly customView?: () => ReactNode;
  readonly cancelable?: boolean;
  readonly closeVisible?: boolean;
  readonly buttons?: readonly AlertButton[];
}

/** How to report a failed request: the section of `i18n` with the error texts, or a function that handles the error. */
export type Refusals = TextGroup | ((error: unknown) => void);

/**
 * What the back button needs to know about a screen: if the screen's search field is open, the button closes that
 * first.
 */
export interface ScreenFrame {
  isSearchViewOpen(): boolean;
  hideSearchView(): void;
}

/** The visible screen, as code outside of screens may use it. */
export interface CurrentScreen {
  readonly props: {
    readonly screenName?: string;
    readonly isSplashScreen?: boolean;
    readonly bottomTabsIsVisible?: boolean;
  };
  readonly isLastScreen: boolean;
  readonly _screenView?: ScreenFrame | null;

  navigateTo(opening: ScreenOpening): void;
  navigationPop(toRoot?: boolean): void;
  onBackPress(): void;
  navigateToOtpLoginScreen(passProps?: OtpLoginProps): void;
  resetToHomeScreen(passProps?: object): void;
  showHomeBottomTab(): void;
  logoutAndResetToLoginScreen(autoOpenLoginModal?: boolean): void;

  showInfo(title?: string, message?: string): void;
  showSuccess(title?: string, message?: string): void;
  showWarning(title?: string, message?: string): void;
  showError(title?: string, message?: string): void;
  showFailure(error: unknown, section?: TextGroup): void;
  showAlert(options: AlertOptions): void;
  veil<Answer>(ask: () => Promise<Answer>, refusals?: Refusals): Promise<Answer | undefined>;
  showOverLayLoading(): void;
  hideOverlayLoading(): void;
}
