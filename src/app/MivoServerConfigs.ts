import { ServerConfigDefaults } from './serverConfigDefaults';
import type { ServerMenuItem } from './ServerMenuItem';

export interface InaugurateDepositConfigs {
  balanceMin?: number;
  balanceMax?: number;
  showJobPicker?: boolean;
}

/** Settings that the bank's server sends to the app. */
export class MivoServerConfigs extends ServerConfigDefaults {
  inaugurateDeposit?: InaugurateDepositConfigs;
  otpSmsPatterns?: readonly string[];
  /** How many seconds the app waits for the answer to a request. */
  timeOut?: number;
  showIbanAndPayIdForLegalReceivers?: boolean;
  widgetMenus?: readonly ServerMenuItem[];
  selfActivation?: boolean;
  /** Client ids of the widgets (web pages shown inside the app) that handle the back button themselves. */
  widgetsWithBackHandler?: readonly string[];
  showClosedDeposit?: boolean;

  /** Resets the settings to their defaults. Those without a default keep their value. */
  init(): void {
    Object.assign(this, new ServerConfigDefaults());
  }
}
