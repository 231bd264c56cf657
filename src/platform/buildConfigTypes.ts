/** The values that an edition fixes when it is built. All are texts; a missing one is unset. */
export interface BuildConfig {
  /** Folder name of the edition; also keeps what two editions store on one address apart. */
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
  /** JSON list of language records. */
  readonly SUPPORTED_LANGUAGES?: string;
  readonly DEFAULT_CALENDAR?: string;
  readonly DEFAULT_IS_RTL?: string;
  readonly DEFAULT_CURRENCY_CODE?: string;
  readonly COUNTRY_CODE?: string;
  readonly BIOMETRIC_FEATURE?: string;
  readonly VPN_STATUS_FEATURE?: string;
  /** JSON record with latitude and longitude. */
  readonly INITIAL_REGION?: string;
  /** JSON record: for each language ("en", "fa") the texts that this edition words differently. */
  readonly STRING_OVERLAY?: string;
  /** JSON record of the bank's colours, by display. */
  readonly COLOURS?: string;
  /** Where a page finds the pictures of its edition. */
  readonly PICTURES?: string;
  readonly MAP_STYLE_URL?: string;
  /** "true" when the bank itself hands out the app: it then installs new versions too (Android). */
  readonly INSTALLS_UPDATES?: string;
  /** "true" on pages of a demo bank: the console tells what only developers need to know. */
  readonly DEVELOPMENT?: string;
  /** "true" opens the gallery of widgets in place of the app; pages for development only. */
  readonly GALLERY?: string;
}
