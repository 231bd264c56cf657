import { createRef, type ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { i18n } from '#/i18n';
import type { CardRecord } from '#/models/CardRecord';
import type { DepositRecord } from '#/models/DepositRecord';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { cardSources } from '#/utils/cards/cardEnums';
import { CardUtils } from '#/utils/CardUtils';
import { DepositUtils } from '#/utils/DepositUtils';
import { BaseComponent } from '../BaseComponent';
import { CustomTab } from '../CustomTab';
import { CustomText } from '../CustomText';
import { Icon } from '../Icon';
import type { ModalSheet } from '../overlays/overlayConfigs';
import { SwitchButton } from '../SwitchButton';
import { themedStyles } from '../themedStyles';
import { TopBarButton } from '../TopBarButton';
import { AccountList } from './AccountList';
import { type Account, isCard, kindOf, shownNumberOf } from './accountRecords';
import { CardItemRow } from './CardItemRow';
import { CardStatus, CardType } from './cardViewEnums';
import { DepositItemRow } from './DepositItemRow';

export interface AccountPickerProps {
  readonly item?: Account;
  /** Number of the chosen record. */
  readonly defaultValue?: string;
  readonly onSelectItem?: (item: Account) => void;
}

const CARDS = 0;
const DEPOSITS = 1;

/** Shows the chosen card or deposit in white, for coloured cards, and offers the others in a sheet. */
export class AccountPicker extends BaseComponent<AccountPickerProps> {
  private readonly tabs = createRef<CustomTab>();
  private readonly cardList = createRef<AccountList<CardRecord>>();
  private readonly depositList = createRef<AccountList<DepositRecord>>();
  private sheet?: ModalSheet;
  /** Lists are drawn when their tab is first opened: together they hold up the sheet. */
  private opened = new Set<number>();

  onTabPress = (index: number): void => {
    this.opened.add(index);
    this.sheet?.updateInnerView();
    this.tabs.current?.goToPage(index);
  };

  onItemPress = (item: Account): void => {
    this.sheet?.close();
    this.props.onSelectItem?.(item);
  };

  show = (): void => {
    const { item, defaultValue } = this.props;
    const activeTab = isCard(item) ? CARDS : DEPOSITS;
    this.opened = new Set([activeTab]);
    const cards = CardUtils.sortCardItems(
      CardUtils.getAfterLoginCardsFromCache(cardSources.USER).data.filter(
        ({ status, type }) => status === CardStatus.OK && type === CardType.DEBIT,
      ),
      true,
    );
    const deposits = DepositUtils.sortDepositItems(DepositUtils.getDepositsFromCache().data, true);
    this.showModal({
      backgroundColor: Colors.screenBackgroundColor,
      headerColor: Colors.screenBackgroundColor,
      buttonsBackgroundColor: Colors.screenBackgroundColor,
      innerViewPadding: 0,
      buttonsPadding: 0,
      searchViewConfigs: {
        searchList: [],
        searchListRenderItem: ({ item: found }) => (
          <View style={styles.found}>{this.renderRow(found, defaultValue)}</View>
        ),
        searchListSearchableKeys: ['pan', 'depositNumber', 'nickname'],
      },
      customHeader: (sheet) => this.renderHeader(sheet, activeTab, [...cards, ...deposits]),
      // Beside the sheet's own scroll area, not inside it: the lists scroll by themselves.
      buttons: (sheet) => {
        this.sheet = sheet;
        return this.renderLists(cards, deposits, activeTab);
      },
      onShow: () => (activeTab === CARDS ? this.cardList : this.depositList).current?.scrollTo(defaultValue),
      onClose: () => (this.sheet = undefined),
    });
  };

  private renderHeader(sheet: ModalSheet, activeTab: number, accounts: readonly Account[]): ReactNode {
    return (
      <View style={styles.header}>
        <SwitchButton
          items={[i18n.accountInfoScreen.cards, i18n.accountInfoScreen.deposits]}
          activeIndex={activeTab}
          itemWidth={110}
          onChange={this.onTabPress}
        />
        <View style={styles.search}>
          <TopBarButton
            icon={Icons.generalMedium.search}
            accessibilityLabel={i18n.general.search}
            onPress={() => {
              sheet.setSearchList(accounts);
              sheet.showSearchView();
            }}
          />
        </View>
      </View>
    );
  }

  private renderLists(
    cards: readonly CardRecord[],
    deposits: readonly DepositRecord[],
    activeTab: number,
  ): ReactNode {
    const { defaultValue } = this.props;
    const renderRow = (item: Account) => this.renderRow(item, defaultValue);
    return (
      <View style={styles.lists}>
        <CustomTab ref={this.tabs} showHeader={false} activeTab={activeTab}>
          <View key="cards" style={styles.list}>
            {this.opened.has(CARDS) && (
              <AccountList ref={this.cardList} data={cards} renderItem={renderRow} />
            )}
          </View>
          <View key="deposits" style={styles.list}>
            {this.opened.has(DEPOSITS) && (
              <AccountList ref={this.depositList} data={deposits} renderItem={renderRow} />
            )}
          </View>
        </CustomTab>
      </View>
    );
  }

  private renderRow(item: Account, defaultValue?: string): ReactNode {
    const rest = { showType: true, showNickname: true, onSelectItem: this.onItemPress, defaultValue };
    return isCard(item) ? <CardItemRow item={item} {...rest} /> : <DepositItemRow item={item} {...rest} />;
  }

  override render(): ReactNode {
    const { item } = this.props;
    const name = item ? [item.nickname, kindOf(item)].filter(Boolean).join(' - ') : i18n.general.select;
    return (
      <Pressable accessibilityRole="button" hitSlop={25} onPress={this.show} style={styles.row}>
        <View style={styles.texts}>
          <CustomText fontWeight="bold" numberOfLines={1} style={styles.name}>
            {name}
          </CustomText>
          <CustomText number style={styles.number}>
            {shownNumberOf(item)}
          </CustomText>
        </View>
        <View style={styles.button}>
          <Icon icon={Icons.generalMediumV3.chevronDown} size={20} color={Colors.white} />
        </View>
      </Pressable>
    );
  }
}

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1 },
  name: { fontSize: 14, lineHeight: 24, color: Colors.white },
  number: { fontSize: 13, lineHeight: 20, color: Colors.white },
  button: {
    width: 45,
    height: 45,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: '#FFFFFF1F',
  },
  header: { height: 60, justifyContent: 'center' },
  search: { position: 'absolute', end: 0, top: 0, bottom: 0, justifyContent: 'center' },
  lists: { height: Constants.screenHeight * 0.6 },
  list: { flex: 1 },
  found: { paddingHorizontal: 15 },
}));
