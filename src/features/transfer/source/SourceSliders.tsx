import { type ReactNode, type RefObject, useRef } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CardSlider, CustomTab, DepositSlider, SwitchButton } from '#/kit/ui';
import { AccountUtils } from '#/kit/utils';
import type { CachedList } from '#/models/CachedList';
import type { CardListItem, CardRecord } from '#/models/CardRecord';
import type { DepositRecord } from '#/models/DepositRecord';
import { themedStyles } from '#/ui/styles/themedStyles';

export type SourceType = 'CARD' | 'DEPOSIT';

const TABS: readonly SourceType[] = ['CARD', 'DEPOSIT'];

interface Props {
  readonly cardSlider: RefObject<CardSlider | null>;
  readonly depositSlider: RefObject<DepositSlider | null>;
  readonly cards: CachedList<CardRecord>;
  readonly deposits: CachedList<DepositRecord>;
  readonly isAllowed: (type: SourceType) => boolean;
  readonly sourceType?: SourceType;
  readonly onTypeChange: (type?: SourceType) => void;
  readonly onCard: (card: CardListItem) => void;
  readonly onDeposit: (deposit: DepositRecord) => void;
}

const reload = (): void => void AccountUtils.loadMissing();

const stateOf = ({ initialized, error }: CachedList<unknown>) => ({
  loading: !initialized && !error,
  loadingColor: 'light' as const,
  error: Boolean(error),
  refreshFunction: error ? reload : undefined,
});

/** The cards and deposits that can pay. If both can, each has a tab. */
export function SourceSliders(props: Props): ReactNode {
  const { cards, deposits, isAllowed, sourceType = 'CARD' } = props;
  const pages = useRef<CustomTab>(null);
  const cardPage = (
    <CardSlider
      ref={props.cardSlider}
      cardSliderItems={cards.data}
      {...stateOf(cards)}
      onSnapToItem={props.onCard}
    />
  );
  const depositPage = (
    <DepositSlider
      ref={props.depositSlider}
      depositList={deposits.data}
      {...stateOf(deposits)}
      onSnapToItem={props.onDeposit}
    />
  );
  if (!isAllowed('CARD')) return isAllowed('DEPOSIT') && depositPage;
  if (!isAllowed('DEPOSIT')) return cardPage;
  const activeTab = TABS.indexOf(sourceType);
  return (
    <>
      <View style={styles.switch}>
        <SwitchButton
          items={[i18n.accountInfoScreen.cards, i18n.accountInfoScreen.deposits]}
          activeIndex={activeTab}
          onChange={(tab) => {
            pages.current?.goToPage(tab);
            props.onTypeChange(TABS[tab]);
          }}
          isOnColour
        />
      </View>
      <CustomTab ref={pages} showHeader={false} useScrollView activeTab={activeTab}>
        <View key="cards">{cardPage}</View>
        <View key="deposits">{depositPage}</View>
      </CustomTab>
    </>
  );
}

const styles = themedStyles(() => ({ switch: { marginBottom: 15 } }));
