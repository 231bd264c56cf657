import { device } from '#/platform/device';

/** A fact that the phone won't tell must not keep the others from the bank. */
const ask = <Fact>(question: () => Promise<Fact>): Promise<Fact | undefined> =>
  question().catch(() => undefined);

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

  async init(): Promise<void> {
    const { os, osVersion, manufacturer, brand, model, isEmulator, apiLevel } = device;
    Object.assign(this, { os, osVersion, manufacturer, brand, model, isEmulator, apiLevel });
    [this.dna, this.firstInstallTime, this.installReferrer, this.powerState, this.appHashForSMS] =
      await Promise.all([
        ask(device.getUniqueId),
        ask(device.getFirstInstallTime),
        ask(device.getInstallReferrer),
        ask(device.getPowerState),
        ask(device.getSmsAppHash),
      ]);
  }
}
