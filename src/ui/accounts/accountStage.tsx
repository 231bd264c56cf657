import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Images } from '#/theme/Images';
import type { ScreenView, ScreenViewProps } from '../screen/ScreenView';
import type { Account } from './accountRecords';
import type { SearchedSlider, SearchUtils } from './SearchUtils';
import { ViewUtils } from './ViewUtils';

type GetSlider = () => SearchedSlider | null | undefined;

const NONE: readonly never[] = [];
const SEARCHED = ['pan', 'depositNumber', 'ownerName', 'nickname', 'title'];

/** The frame for screens that show cards and deposits on the bank's colour, with a search for them. */
export const accountStage = (
  search: SearchUtils,
  getFrame: () => ScreenView<Account> | null,
  getCardSlider: GetSlider,
  getDepositSlider: GetSlider,
): ScreenViewProps<Account> => ({
  paddingHorizontal: 0,
  backgroundColor: CustomerColors.depositAndCardsBackgroundColor,
  safeAreaTopColor: Colors.transparent,
  contentBackgroundColor: Colors.transparent,
  topBarColor: Colors.transparent,
  topBarTextAndIconColor: Colors.white,
  backgroundImage: Images.background.cardAndDeposit,
  backgroundImageOpacity: 1,
  hasSearchView: true,
  searchViewPlaceholder: i18n.accountInfoScreen.enterNumberOrName,
  searchHints: NONE,
  searchList: NONE,
  searchListSearchableKeys: SEARCHED,
  onHintPress: search._onHintPress,
  searchListRenderItem: ({ item }) =>
    ViewUtils.renderSearchListItem(item, getFrame, getCardSlider, getDepositSlider),
});
