import { buildConfig } from '#/platform/buildConfig';
import { readThrough } from './displaySetting';

export interface CustomerPalette {
  readonly primary: string;
  readonly primaryShade: string;
  readonly primaryTint: string;
  readonly loginButton: string;
  readonly modalCustomHeader: { readonly background: string; readonly inputBackground: string };
  readonly menuIconColor: string;
  readonly bottomTabsActiveColor: string;
  readonly switchAndRadioButtonColor: string;
  readonly depositAndCardsBackgroundColor: string;
  readonly loginFlatButtonTextColor: string;
  readonly otpAddButtonColor: string;
  readonly profileAvatar: string;
  readonly homeTemplateV3: {
    readonly depositBg: readonly [string, string, string];
    readonly majorMenu: readonly string[];
    readonly simpleMenu: string;
  };
}

export interface CustomerPalettes {
  readonly light: CustomerPalette;
  readonly dark: CustomerPalette;
}

/** The colours of the bank for which this build is made. */
export const CustomerColorPalettes = JSON.parse(buildConfig.COLOURS ?? '') as CustomerPalettes;

type P = CustomerPalette;

export const CustomerColors = readThrough(CustomerColorPalettes, {
  primary: (p: P) => p.primary,
  primaryShade: (p: P) => p.primaryShade,
  primaryTint: (p: P) => p.primaryTint,
  loginButton: (p: P) => p.loginButton,
  modalCustomHeader: (p: P) => p.modalCustomHeader,
  menuIconColor: (p: P) => p.menuIconColor,
  bottomTabsActiveColor: (p: P) => p.bottomTabsActiveColor,
  switchAndRadioButtonColor: (p: P) => p.switchAndRadioButtonColor,
  depositAndCardsBackgroundColor: (p: P) => p.depositAndCardsBackgroundColor,
  loginFlatButtonTextColor: (p: P) => p.loginFlatButtonTextColor,
  otpAddButtonColor: (p: P) => p.otpAddButtonColor,
  profileAvatar: (p: P) => p.profileAvatar,
  homeTemplateV3: (p: P) => p.homeTemplateV3,
});
