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

/** What is new in each version: under "global" for everybody, under a permission's name for its holders. */
export type ChangesByVersion = Readonly<Record<string, Readonly<Record<string, readonly string[]>>>>;

export interface UpdateInfo {
  readonly forceUpdate?: boolean;
  readonly link?: string;
  /** As the bank sends it; plain texts once they are chosen for the customer. */
  readonly list?: ChangesByVersion | readonly string[];
}

/** The state that outlives any one screen. */
export class System {
  private static instance?: System;

  readonly clientFeatures = new ClientFeatures();
  readonly deviceInfo = new DeviceInfo();
  readonly devicePermissions = DevicePermissions.getInstance();
  readonly themeConfig = ThemeConfigs.getInstance();
  readonly digitalSigningConfigs = new DigitalSigningConfigs();
  readonly newFeaturesBadge = new NewFeaturesBadge();
  readonly mivoServerConfigs = new MivoServerConfigs();

  /** Base address of every request. */
  serverUrl = buildConfig.SERVER_URL ?? '';
  updateInfo?: UpdateInfo;
  otpUpdateInfo?: UpdateInfo;

  /** The screen shown last, and the properties of the one opened last. */
  screenScope?: CurrentScreen;
  screenProps?: object;
  /** Open sheets, and open overlays of every kind. */
  appModal = 0;
  overlayCount = 0;

  dashboardIsLoaded = false;
  shouldRefreshKartablList?: boolean;
  shouldRefreshReceiptList?: boolean;
  institutionList?: readonly { readonly id: number; readonly title: string }[];

  /** Whether somebody gets a login or a new password, and for which channel. */
  mobileBankSignupOrResetPass?: 'signup' | 'forget';
  selectedChannel?: string;
  selectedChannelTitle?: string;

  appIsInOtpScreens?: boolean;

  /** Leaving and returning to the app don't count now. */
  get ignoreAppStateChange(): boolean {
    return isOnErrand();
  }

  /** A login waits for its second factor. */
  get isTemporarySession(): boolean {
    return session.stage === 'secondFactor';
  }

  static getInstance(): System {
    return (System.instance ??= new System());
  }
}
