import { session } from '#/network/session';
import { buildConfig } from '#/platform/buildConfig';
import { ClientFeatures } from './ClientFeatures';
import type { CurrentScreen } from './CurrentScreen';
import { DeviceInfo } from './DeviceInfo';
import { DevicePermissions } from './DevicePermissions';
import { DigitalSigningConfigs } from './DigitalSigningConfigs';
import { isOnErrand } from './errands';
import { MivoServerConfigs } from './MivoServerConfigs';
import { NewFeaturesBadge } from './NewFeaturesBadge';
import { ThemeConfigs } from './ThemeConfigs';

/**
 * What is new in each version of the app. Texts under "global" are for everybody, the others for customers with the
 * permission that is their key.
 */
export type ChangesByVersion = Readonly<Record<string, Readonly<Record<string, readonly string[]>>>>;

export interface UpdateInfo {
  readonly forceUpdate?: boolean;
  readonly link?: string;
  /**
   * What is new in each version, as the bank sends it. The app later replaces it by a plain list of the texts that are
   * meant for this customer.
   */
  readonly list?: ChangesByVersion | readonly string[];
}

/** Shared state that isn't tied to a screen. */
export class System {
  private static instance?: System;

  readonly clientFeatures = new ClientFeatures();
  readonly deviceInfo = new DeviceInfo();
  readonly devicePermissions = DevicePermissions.getInstance();
  readonly themeConfig = ThemeConfigs.getInstance();
  readonly digitalSigningConfigs = new DigitalSigningConfigs();
  readonly newFeaturesBadge = new NewFeaturesBadge();
  readonly mivoServerConfigs = new MivoServerConfigs();

  /** Base URL of all requests. */
  serverUrl = buildConfig.SERVER_URL ?? '';
  updateInfo?: UpdateInfo;
  otpUpdateInfo?: UpdateInfo;

  /** The visible screen, and (below) the properties of the screen that was opened last. */
  screenScope?: CurrentScreen;
  screenProps?: object;
  /** Number of open sheets, and (below) of open overlays of any kind. */
  appModal = 0;
  overlayCount = 0;

  dashboardIsLoaded = false;
  shouldRefreshKartablList?: boolean;
  shouldRefreshReceiptList?: boolean;
  institutionList?: readonly { readonly id: number; readonly title: string }[];

  /**
   * Whether a visitor is signing up or resetting his password, and (below) for which of the bank's channels, such as
   * mobile or telephone banking.
   */
  mobileBankSignupOrResetPass?: 'signup' | 'forget';
  selectedChannel?: string;
  selectedChannelTitle?: string;

  appIsInOtpScreens?: boolean;

  /**
   * True while the customer leaves the app for something that it has asked of him, such as a code from an SMS. The app
   * must not lock itself then.
   */
  get ignoreAppStateChange(): boolean {
    return isOnErrand();
  }

  /** Whether a login is waiting for its second factor. */
  get isTemporarySession(): boolean {
    return session.stage === 'secondFactor';
  }

  static getInstance(): System {
    return (System.instance ??= new System());
  }
}
