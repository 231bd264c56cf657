import { getDemoDevice } from './demoDevice';
import type { PermissionResult } from './permissions';

export type { PermissionResult };

/** In a browser, the answers to permission questions are set in the demo device (`demoDevice.ts`). */
export const requestPermission = async (name: string): Promise<PermissionResult> =>
  getDemoDevice().state.permissions[name] ?? 'granted';

export const checkPermission = async (name: string): Promise<boolean> =>
  (await requestPermission(name)) === 'granted';

export async function requestPermissions(
  names: readonly string[],
): Promise<Record<string, PermissionResult>> {
  return Object.fromEntries(
    await Promise.all(names.map(async (name) => [name, await requestPermission(name)] as const)),
  );
}
