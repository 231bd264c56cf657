import { useEffect, useSyncExternalStore } from 'react';
import { sessionRecovery } from '#/network/SessionRecovery';
import { Navigation } from '#/platform/navigation';

/** Whether the customer is being asked to log in again: what covers the whole app has to make room. */
export const useReLogin = (): boolean =>
  useSyncExternalStore(sessionRecovery.subscribe, sessionRecovery.isAskingForLogin);

/** For an overlay that must neither hide the login nor take its touches. False for what the login itself has opened. */
export function useMakingRoom(componentId?: string, isOfLogin = false): boolean {
  const makesRoom = useReLogin() && !isOfLogin;
  useEffect(() => {
    if (componentId) Navigation.mergeOptions(componentId, { passThrough: makesRoom });
  }, [componentId, makesRoom]);
  return makesRoom;
}
