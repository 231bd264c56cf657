/** The facts about the phone that every request carries. */
export class DeviceInfo {
  /** The device's own id. */
  dna?: string;
  manufacturer?: string;
  brand?: string;
  model?: string;
  os?: string;
  osVersion?: string;
  apiLevel?: number;
  firstInstallTime?: number;
  installReferrer?: string;
  powerState?: object;
  isEmulator?: boolean;
  /** An SMS that carries it is handed to the app without asking. */
  appHashForSMS?: string;
}
