import type { DeviceFacts } from './device';
import { storage } from './storage';

const FIRST_START = 'deviceFirstStart';
const UNIQUE_ID = 'deviceUniqueId';

async function remember(key: string, create: () => string): Promise<string> {
  const known = await storage.get(key);
  if (known !== null) return known;
  const created = create();
  await storage.set(key, created);
  return created;
}

interface WithBattery {
  getBattery?(): Promise<{ readonly level: number; readonly charging: boolean }>;
}

/** A browser is reported as an Android phone, so that the code for Android runs in it. */
export const device: DeviceFacts = {
  os: 'android',
  osVersion: '15',
  manufacturer: 'Browser',
  brand: 'Browser',
  model: 'Browser',
  isEmulator: true,
  apiLevel: 35,
  getUniqueId: () => remember(UNIQUE_ID, () => crypto.randomUUID()),
  getFirstInstallTime: async () => Number(await remember(FIRST_START, () => String(Date.now()))),
  getInstallReferrer: async () => undefined,
  async getPowerState() {
    const battery = await (navigator as WithBattery).getBattery?.();
    return battery && { batteryLevel: battery.level, isCharging: battery.charging };
  },
  getSmsAppHash: async () => undefined,
};
