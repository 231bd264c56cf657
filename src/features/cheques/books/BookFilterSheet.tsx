import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { DepositPicker, openSheet, Sheet, SheetButtons, type SheetProps, SinglePicker } from '#/kit/ui';

export interface BookFilter {
  readonly depositNumber?: string;
  /** The year in which the book was issued, in the customer's calendar. */
  readonly year?: string;
}

interface Year {
  readonly year: string;
}

interface Props extends SheetProps<BookFilter> {
  readonly filter: BookFilter;
  readonly years: readonly string[];
}

function BookFilterSheet({ sheet, filter, years }: Props): ReactNode {
  const deposit = useRef<DepositPicker>(null);
  const year = useRef<SinglePicker<Year>>(null);
  const { search, erase } = i18n.general;
  const { selectDepositForChequeBook, bookIssueYear } = i18n.cheque;
  const apply = () =>
    sheet.close({
      depositNumber: deposit.current?.getValue().value,
      year: year.current?.getValue().value?.toString(),
    });
  return (
    <Sheet
      sheet={sheet}
      title={i18n.accountInfoScreen.filterModalTitle.trim()}
      draggable={false}
      onBack={sheet.dismiss}
      buttons={
        <SheetButtons
          title={search}
          onPress={apply}
          secondTitle={erase}
          onSecondPress={() => sheet.close({})}
        />
      }
    >
      <View style={styles.fields}>
        <DepositPicker
          ref={deposit}
          placeholder={selectDepositForChequeBook}
          defaultValue={filter.depositNumber}
        />
        <SinglePicker<Year>
          ref={year}
          title={bookIssueYear}
          singlePickerNameField="year"
          singlePickerValueField="year"
          singlePickerDefaultList={years.map((one) => ({ year: one }))}
          SinglePickerDefaultValue={filter.year ? { year: filter.year } : undefined}
          withSearch
        />
      </View>
    </Sheet>
  );
}

/**
 * Asks by which deposit and year to narrow down the list of cheque books. Resolves to nothing when the customer changes
 * neither.
 */
export const askBookFilter = (filter: BookFilter, years: readonly string[]) =>
  openSheet(BookFilterSheet, { filter, years }).answer;

const styles = StyleSheet.create({ fields: { gap: 15 } });
