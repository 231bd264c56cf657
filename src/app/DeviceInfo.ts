import { device } from '#/platform/device';

/** Android tells the referrer only once the shop's service has come up, which may be never. */
const LONGEST_WAIT = 1000;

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

  /** A fact that the phone won't tell keeps neither the others from the bank nor the app from starting. */
  async init(): Promise<void> {
    const { os, osVersion, manufacturer, brand, model, isEmulator, apiLevel } = device;
    Object.assign(this, { os, osVersion, manufacturer, brand, model, isEmulator, apiLevel });
    const facts = Promise.allSettled([
      device.getUniqueId().then((id) => (this.dna = id)),
      device.getFirstInstallTime().then((time) => (this.firstInstallTime = time)),
      device.getInstallReferrer().then((referrer) => (this.installReferrer = referrer)),
      device.getPowerState().then((state) => (this.powerState = state)),
      device.getSmsAppHash().then((hash) => (this.appHashForSMS = hash)),
    ]);
    await Promise.race([facts, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
  }
}
