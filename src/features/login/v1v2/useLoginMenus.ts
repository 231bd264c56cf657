import { useEffect, useState } from 'react';
import { AppConfig } from '#/app/AppConfig';
import type { ServerMenuItem } from '#/app/ServerMenuItem';
import { System } from '#/app/System';
import { AppConstants, MenuUtils } from '#/kit/utils';
import { listenToTopics } from '#/utils/events/topicBus';

/** Nothing until the phone has heard of any. */
export function readLoginMenus(): ServerMenuItem[] | undefined {
  const { loginMenuList, customersPermissions } = System.getInstance().mivoServerConfigs;
  const isStored = loginMenuList.length > 0 && customersPermissions.length > 0;
  if (!isStored && !AppConfig.getInstance().configsOnceReceived) return undefined;
  return MenuUtils.resolvePermittedMenuList(loginMenuList);
}

/**
 * The services before a login: those of the last start until the bank has sent today's, and nothing before
 * either. They stay as they are while a login already changes what may be done.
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
