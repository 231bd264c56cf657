import { System } from '#/app/System';
import { originOf } from '#/platform/originOf';

/** The origins of the pages that the bank offers inside the app: the store, and the widgets in its menus. */
export function configuredOrigins(): string[] {
  const { widgetStore, widgetMenus = [], ...menus } = System.getInstance().mivoServerConfigs;
  const entries = [...widgetMenus, ...menus.homeMenus, ...menus.drawerMenus, ...menus.loginMenuList];
  return [widgetStore.url, ...entries.map(({ urlId }) => urlId)].flatMap(
    (address) => originOf(address ?? '') ?? [],
  );
}
