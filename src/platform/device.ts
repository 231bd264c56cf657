import * as Application from 'expo-application';
import * as Battery from 'expo-battery';
import * as Device from 'expo-device';
import { Platform } from 'react-native';
import { findNativeModule } from './nativeModule';

/** Facts about the device. What it doesn't know is undefined; no method rejects. */
export interface DeviceFacts {
  readonly os: 'android' | 'ios';
  readonly osVersion: string | undefined;
  readonly manufacturer: string | undefined;
  readonly brand: string | undefined;
  /** Name of the model, or its technical ID when it has no name. */
  readonly model: string | undefined;
  readonly isEmulator: boolean;
  /** Android's API level; undefined on other platforms. */
  readonly apiLevel: number | undefined;
  /** An ID of the device that stays the same after a restart. */
  getUniqueId(): Promise<string | undefined>;
  /** Milliseconds since 1970. */
  getFirstInstallTime(): Promise<number | undefined>;
  getInstallReferrer(): Promise<string | undefined>;
  getPowerState(): Promise<object | undefined>;
  /** The hash that an SMS must contain so that Android passes it to this app without asking the customer. */
  getSmsAppHash(): Promise<string | undefined>;
}

const isAndroid = Platform.OS === 'android';

/** Native module in `modules/bank-phone`, only on Android. */
const deviceModule = findNativeModule<{ getAppSignForSMS(): Promise<string> }>('DeviceInfoModule');

export const device: DeviceFacts = {
  os: isAndroid ? 'android' : 'ios',
  osVersion: Device.osVersion ?? undefined,
  manufacturer: Device.manufacturer ?? undefined,
  brand: Device.brand ?? undefined,
  model: (Device.modelName || (Device.modelId as string | null)) ?? undefined,
  isEmulator: !Device.isDevice,
  apiLevel: Device.platformApiLevel ?? undefined,
  getUniqueId: async () =>
    isAndroid ? Application.getAndroidId() : ((await Application.getIosIdForVendorAsync()) ?? undefined),
  getFirstInstallTime: async () => (await Application.getInstallationTimeAsync()).getTime(),
  // Undefined on phones without the app store's services, and there are many.
  getInstallReferrer: async () =>
    isAndroid ? Application.getInstallReferrerAsync().catch(() => undefined) : undefined,
  getPowerState: () => Battery.getPowerStateAsync(),
  getSmsAppHash: async () => deviceModule?.getAppSignForSMS(),
};
