import { createRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, PagedList, ScreenView, SwipeRow, showFailure } from '#/kit/ui';
import { Pressable } from '#/platform/pressable';
import { Images } from '#/theme/Images';
import { type FavouriteBill, readFavouriteBills, removeFavouriteBill } from '#/utils/bills/favouriteBills';
import { BILL_PANEL_RADIUS, BillPanel } from './BillPanel';
import { getBillColor, getBillLogo } from './billTypes';

interface Props {
  /** Receives the ID of the bill that the customer has chosen. */
  readonly getBillIdFromModal: (billId: string) => void;
}

const keyOf = ({ id, billId }: FavouriteBill): string => String(id ?? billId);

/** The bills that the customer has saved, so that he can pay them without looking up their numbers. */
export class FavoriteBillsScreen extends BaseScreen<Props> {
  private readonly list = createRef<PagedList<FavouriteBill>>();
  private isShown = false;
  private first?: string;

  override onShow(): void {
    // When the screen is shown for the first time, the list loads by itself. Later it must be refreshed.
    if (this.isShown) void this.list.current?.refresh();
    this.isShown = true;
  }

  private readonly load = async () => {
    const items = await readFavouriteBills();
    this.first = items[0] && keyOf(items[0]);
    return { items };
  };

  private readonly choose = ({ billId }: FavouriteBill): void => {
    this.props.getBillIdFromModal(billId);
    this.navigationPop();
  };

  private readonly remove = async (bill: FavouriteBill): Promise<void> => {
    try {
      await removeFavouriteBill(bill);
      this.list.current?.remove(keyOf(bill));
    } catch (error) {
      showFailure(error);
    }
  };

  private readonly renderBill = (bill: FavouriteBill): ReactNode => (
    <View style={styles.row}>
      <SwipeRow
        label={`${i18n.general.remove} ${bill.title || bill.billId}`}
        hasHint={keyOf(bill) === this.first}
        cornerRadius={BILL_PANEL_RADIUS}
        onDelete={() => void this.remove(bill)}
      >
        <Pressable accessibilityRole="button" onPress={() => this.choose(bill)}>
          <BillPanel color={getBillColor(bill.type)} logo={getBillLogo(bill.type)}>
            <View style={styles.texts}>
              <CustomText fontWeight="bold">{bill.title}</CustomText>
              <CustomText kind="note" quiet>
                {`${i18n.bill.favorites.billIdTitle} ${bill.billId}`}
              </CustomText>
            </View>
          </BillPanel>
        </Pressable>
      </SwipeRow>
    </View>
  );

  override render(): ReactNode {
    return (
      <ScreenView paddingHorizontal={0}>
        <PagedList
          ref={this.list}
          load={this.load}
          keyOf={keyOf}
          renderItem={this.renderBill}
          emptyMessage={i18n.bill.favorites.noBillExist}
          emptyImage={Images.emptyLists.billFavouriteListEmpty}
        />
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  row: { marginHorizontal: 15, marginBottom: 10 },
  texts: { flex: 1 },
});
