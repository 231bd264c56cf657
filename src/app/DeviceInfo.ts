import { device } from '#/platform/device';

/**
 * Android gives the install referrer only once the app store's service has started, which may never happen. The app
 * waits at most this long for all details, in milliseconds.
 */
const LONGEST_WAIT = 1000;

/** Details about the phone, which are sent with every request. */
export class DeviceInfo {
  /** The phone's unique id. */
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
  /** Android passes SMS messages that contain this hash to the app without asking the customer. */
  appHashForSMS?: string;

  /**
   * Collects the details. If one is missing or slow, the others are sent all the same, and the app starts without it.
   */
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
