import { useEffect, useSyncExternalStore } from 'react';
import { sessionRecovery } from '#/network/SessionRecovery';
import { Navigation } from '#/platform/navigation';

/** Whether the customer is being asked to log in again. Overlays that cover the whole app must hide meanwhile. */
export const useReLogin = (): boolean =>
  useSyncExternalStore(sessionRecovery.subscribe, sessionRecovery.isAskingForLogin);

/**
 * For an overlay that must neither hide the login page nor take its touches. `isOfLogin`: the login page itself has
 * opened the overlay, so it stays.
 */
export function useMakingRoom(componentId?: string, isOfLogin = false): boolean {
  const makesRoom = useReLogin() && !isOfLogin;
  useEffect(() => {
    if (componentId) Navigation.mergeOptions(componentId, { passThrough: makesRoom });
  }, [componentId, makesRoom]);
  return makesRoom;
}
