import { System } from '#/app/System';
import type { CardListItem } from '#/models/CardRecord';
import { CardUtils } from '#/utils/cards/CardUtils';

/** The cards for a slider, in the customer's order. The server's configuration says which card statuses are shown. */
export const sliderOrder = <Item extends CardListItem>(items: readonly Item[]): Item[] =>
  CardUtils.sortCardItems(items, true, System.getInstance().mivoServerConfigs.permissions?.cardStatusList);
