import { useEffect, useState } from 'react';
import { AppConfig } from '#/app/AppConfig';
import type { ServerMenuItem } from '#/app/ServerMenuItem';
import { System } from '#/app/System';
import { AppConstants, MenuUtils } from '#/kit/utils';
import { listenToTopics } from '#/utils/events/topicBus';

/** The services for visitors. Undefined until the bank has sent its first list. */
export function readLoginMenus(): ServerMenuItem[] | undefined {
  const { loginMenuList, customersPermissions } = System.getInstance().mivoServerConfigs;
  const isStored = loginMenuList.length > 0 && customersPermissions.length > 0;
  if (!isStored && !AppConfig.getInstance().configsOnceReceived) return undefined;
  return MenuUtils.resolvePermittedMenuList(loginMenuList);
}

/**
 * The services for visitors: those of the last start until the bank has sent today's. Undefined if there are none yet.
 * The list doesn't change while a login is already changing the permissions.
 */
export function useLoginMenus(): ServerMenuItem[] | undefined {
  const [items, setItems] = useState(readLoginMenus);
  useEffect(() => {
    const listener = listenToTopics([AppConstants.OBSERVER_TOPICS.LOGIN_MENUS], () =>
      setItems(readLoginMenus()),
    );
    return () => listener.remove();
  }, []);
  return items;
}
