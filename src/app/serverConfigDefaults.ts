import type { ServerMenuItem } from './ServerMenuItem';

export interface LanguageRecord {
  readonly locale: string;
  readonly title: string;
  readonly calendar: string;
  readonly isRtl?: boolean;
  readonly direction?: string;
}

export interface ChannelRecord {
  readonly name: string;
  readonly title?: string;
}

export interface BillPattern {
  readonly billId: string;
  readonly payId: string;
}

export interface DefineCustomerConfigs {
  userSignUpForInternetBank?: boolean;
  showEducationGrades?: boolean;
  birthCertificateDomains?: boolean;
  religion?: boolean;
}

export interface TransfersAmountConfigs {
  RTGSMin?: number;
  ACHMax?: number;
  POLMax?: number;
}

export interface DatePickerConfigs {
  fromYear?: number;
  yearsCount?: number;
}

export interface WidgetStoreConfigs {
  clientId?: string;
  url?: string;
}

export interface PermissionConfigs {
  showRtgsReasons?: boolean;
  showAchReasons?: boolean;
  showNormalTransferReason?: boolean;
  showOnlyUserCardsInSource?: boolean;
  cardStatusList?: readonly string[];
}

export interface CardPaymentConfigs {
  readonly cvv2AndExp?: {
    /** Before login. */
    readonly public?: { readonly show?: boolean };
    /** After login. */
    readonly private?: { readonly show?: boolean };
  };
}

interface TicketConfigs {
  /** Seconds before a new code may be requested. */
  timeout?: number;
  length?: number;
  method?: string;
}

export interface LoanConfigs {
  readonly reason?: { readonly code: string; readonly description: string };
}

/** Why money goes to a loan, unless the bank words it otherwise. */
export const LOAN_REASON = { code: 'LRPA', description: 'تسهیلات' } as const;

export interface DigitalSigningSwitches {
  readonly showSignUp?: boolean;
  readonly showResetPassword?: boolean;
}

export interface LumoraConfigs {
  readonly supportedCertificates: readonly string[];
  readonly certificatesNeededCommission: readonly string[];
}

export interface DashboardConfigs {
  readonly showDepositWidget?: boolean;
  readonly showLastTransactionWidget?: boolean;
  readonly showLoanWidget?: boolean;
}

export interface TourConfigs {
  readonly displayCount?: { readonly otp?: number };
}

export interface PushNotificationConfigs {
  readonly isActive?: boolean;
  readonly supportCryptography?: boolean;
}

/**
 * Holds until the bank has sent its configuration. Amounts are rials.
 * A single value that the bank then leaves out is unset: its default is gone.
 */
export class ServerConfigDefaults {
  availableLanguages: readonly LanguageRecord[] = [];
  /** Days between the two dates of a report. */
  dateRange?: number = 30;
  billPatterns: readonly BillPattern[] = [];
  defineCustomer: DefineCustomerConfigs = {
    userSignUpForInternetBank: true,
    showEducationGrades: false,
    birthCertificateDomains: false,
    religion: true,
  };
  currencyCode?: string = 'IRR';
  /** Sign-up and password reset take only the static card PIN. */
  registerOTPpermission?: boolean = false;
  forgetPasswordOTPpermission?: boolean = false;
  transfersAmountConfigs: TransfersAmountConfigs = {
    RTGSMin: 150_000_000,
    ACHMax: 500_000_000,
    POLMax: 120_000_000,
  };
  datePicker: DatePickerConfigs = { fromYear: 2010, yearsCount: 20 };
  signUpAvailableChannels: readonly ChannelRecord[] = [];
  resetPasswordAvailableChannels: readonly ChannelRecord[] = [];
  maxBillStatementPeriodDays?: number | null = null;
  availableChannelsInCustomerDefinition: readonly ChannelRecord[] = [];
  countryCode?: string = '';
  validFileTypes: readonly string[] = [];
  /** Kilobytes. */
  maxFileSize?: number | null = null;
  depositGroupTypeColor: Readonly<Record<string, string>> = {};
  widgetStore: WidgetStoreConfigs = { clientId: '', url: '' };
  showMap?: boolean = true;
  /** Receipts on one page. */
  lengthServiceList?: number = 20;
  manageMobileNumber?: boolean = false;
  internalOtpEnabled?: boolean = false;
  permissions: PermissionConfigs = {};
  cardPaymentConfigs: CardPaymentConfigs = {};
  ticket: TicketConfigs = { timeout: 60, length: 4, method: 'INPUT' };
  giftCardSetPassActivationLink?: string = '';
  ticketGeneratedMethod?: string = '';
  loanConfigs: LoanConfigs = { reason: LOAN_REASON };
  digitalSigning: DigitalSigningSwitches = { showSignUp: false, showResetPassword: false };
  cardBeforeExpirationDayAlert?: number = 7;
  cardAfterExpirationDayAlert?: number = 30;
  issueNewCardCommission?: number = 30_000;
  issueDebitCardCommission?: number = 30_000;
  changeBlockedSecondPinStatus?: boolean = false;
  loginWithLumoraAuthentication?: boolean = false;
  activationWithLumoraAuthentication?: boolean = false;
  lumora: LumoraConfigs = {
    supportedCertificates: ['NAMAD', 'ETEMAD'],
    certificatesNeededCommission: ['NAMAD', 'ETEMAD'],
  };
  otpPasswordLength?: number = 6;
  /** What the customer may see before and after login. */
  customersPermissions: readonly string[] = [];
  customersPrivatePermissions: readonly string[] = [];
  loginMenuList: readonly ServerMenuItem[] = [];
  drawerMenus: readonly ServerMenuItem[] = [];
  homeMenus: readonly ServerMenuItem[] = [];
  otpAvailableChannels: readonly ChannelRecord[] = [];
  /** Of the generators that customers can activate. */
  availableOtpTypes: readonly string[] = [];
  dashboardConfigs: DashboardConfigs = {
    showDepositWidget: true,
    showLastTransactionWidget: true,
    showLoanWidget: true,
  };
  /** After login the cookies of the permissions answer become the session. */
  jwtEnabled?: boolean = false;
  e2eActivate?: boolean = true;
  tourConfigs: TourConfigs = { displayCount: { otp: 1 } };
  pushNotification: PushNotificationConfigs = { isActive: true, supportCryptography: false };
}
