/**
 * The build values of an edition (the app for one bank, with its texts and layout). All are texts; a missing one is
 * unset.
 */
export interface BuildConfig {
  /** Folder name of the edition. It also separates what two editions on the same address store in the browser. */
  readonly EDITION?: string;
  readonly APP_TYPE?: string;
  readonly APP_VERSION_NAME?: string;
  readonly APP_ID?: string;
  readonly APP_THEME?: string;
  readonly LOGIN_TEMPLATE?: string;
  readonly HOME_TEMPLATE?: string;
  readonly MENU_ICONS_VERSION?: string;
  readonly SERVER_URL?: string;
  readonly USE_PLAIN_CLIENT?: string;
  readonly SERVER_SWITCH_ACCESS_CODE?: string;
  readonly SERVER_SWITCH_USERNAME?: string;
  /** JSON list of the base64 SHA-256 key pins of the bank's host. */
  readonly SERVER_KEY_PINS?: string;
  /** Uncompressed P-256 point of the bank's encryption key, base64. */
  readonly SERVER_PUBLIC_KEY?: string;
  readonly BANK_ID?: string;
  readonly DEFAULT_LANGUAGE?: string;
  /** JSON list of the languages that the customer can choose, each with its name, calendar and text direction. */
  readonly SUPPORTED_LANGUAGES?: string;
  readonly DEFAULT_CALENDAR?: string;
  readonly DEFAULT_IS_RTL?: string;
  readonly DEFAULT_CURRENCY_CODE?: string;
  readonly COUNTRY_CODE?: string;
  readonly BIOMETRIC_FEATURE?: string;
  readonly VPN_STATUS_FEATURE?: string;
  /** The place that the map of branches shows first: a JSON record with latitude and longitude. */
  readonly INITIAL_REGION?: string;
  /** JSON record: for each language ("en", "fa") the texts that this edition words differently. */
  readonly STRING_OVERLAY?: string;
  /** JSON record of the bank's colours, for the light and the dark display. */
  readonly COLOURS?: string;
  /** Address of the folder with the edition's pictures (browser only). */
  readonly PICTURES?: string;
  readonly MAP_STYLE_URL?: string;
  /** "true" when the bank itself distributes the Android app, which then also installs new versions. */
  readonly INSTALLS_UPDATES?: string;
  /** "true" on pages of a demo bank: the console then also shows messages for developers. */
  readonly DEVELOPMENT?: string;
  /** "true" shows the gallery of widgets instead of the app; only for development. */
  readonly GALLERY?: string;
}
