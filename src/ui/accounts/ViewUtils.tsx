import { type ReactNode } from 'react';
import { i18n } from '#/i18n';
import type { CardRequestReportItem } from '#/models/CardRecord';
import { Colors } from '#/theme/Colors';
import { formatCardNumber } from '#/utils/text/identityNumbers';
import { cleanName } from '#/utils/text/cleanup';
import { SortItemView } from '../dragSort/SortItemView';
import { SwitchButton } from '../inputs/SwitchButton';
import { type Account, isCard, kindOf, numberOf } from './accountRecords';
import { CardRequestPanel } from './CardRequestPanel';
import { logoOf, SearchRow } from './SearchRow';
import type { SearchedSlider } from './SearchUtils';

type GetSlider = () => SearchedSlider | null | undefined;

/**
 * A slider that is to show a certain account may still be loading, or not have a new card yet. So it is tried up to
 * `times` times, with a pause of `step` milliseconds.
 */
const PATIENCE = { step: 250, times: 40 };

/** Helpers for the screens with one slider for cards and one for deposits. */
export const ViewUtils = {
  /** The switch between cards and deposits on the screen rendered last. */
  switchButtonRef: null as SwitchButton | null,

  snapToSliderItem(getSlider: GetSlider, item: Account, times = PATIENCE.times): void {
    const slider = getSlider();
    const index = slider?.getSliderData().findIndex((one) => numberOf(one) === numberOf(item)) ?? -1;
    if (index >= 0) slider?.snapToItem(index);
    else if (times > 0) {
      setTimeout(() => ViewUtils.snapToSliderItem(getSlider, item, times - 1), PATIENCE.step);
    }
  },

  renderSearchListItem: (
    item: Account,
    getContainer: () => { hideSearchView(): void } | null | undefined,
    getCardSlider: GetSlider,
    getDepositSlider: GetSlider,
  ): ReactNode => (
    <SearchRow
      item={item}
      onPress={() => {
        ViewUtils.snapToSliderItem(isCard(item) ? getCardSlider : getDepositSlider, item);
        getContainer()?.hideSearchView();
      }}
    />
  ),

  renderSortListItem: (item: Account): ReactNode => (
    <SortItemView
      title={cleanName(isCard(item) ? item.ownerName : item.title)}
      subTitle={item.nickname}
      value={isCard(item) ? formatCardNumber(item.pan) : numberOf(item)}
      image={logoOf(item)}
      badge={kindOf(item)}
      badgeColor={isCard(item) ? Colors.cardType[item.type ?? ''] : item.color}
    />
  ),

  renderScreenSwitchButton: (onChange: (tab: number) => void, activeIndex = 0): ReactNode => (
    <SwitchButton
      ref={(control) => {
        ViewUtils.switchButtonRef = control;
      }}
      items={[i18n.accountInfoScreen.cards, i18n.accountInfoScreen.deposits]}
      activeIndex={activeIndex}
      onChange={onChange}
    />
  ),

  renderCardReplicateInfo: (request: CardRequestReportItem): ReactNode => (
    <CardRequestPanel request={request} />
  ),
};
