import { ServerConfigDefaults } from './serverConfigDefaults';
import type { ServerMenuItem } from './ServerMenuItem';

export interface InaugurateDepositConfigs {
  balanceMin?: number;
  balanceMax?: number;
  showJobPicker?: boolean;
}

/** What the bank's server decides for the app. */
export class MivoServerConfigs extends ServerConfigDefaults {
  inaugurateDeposit?: InaugurateDepositConfigs;
  otpSmsPatterns?: readonly string[];
  /** Seconds. */
  timeOut?: number;
  showIbanAndPayIdForLegalReceivers?: boolean;
  widgetMenus?: readonly ServerMenuItem[];
  selfActivation?: boolean;
  /** Clients of the widgets that handle the back button themselves. */
  widgetsWithBackHandler?: readonly string[];
  showClosedDeposit?: boolean;

  /** Back to the defaults; the keys without one keep what they hold. */
  init(): void {
    Object.assign(this, new ServerConfigDefaults());
  }
}
