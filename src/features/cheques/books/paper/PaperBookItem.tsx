import { memo } from 'react';
import { View } from 'react-native';
import { i18n, textOf } from '#/i18n';
import { Badge, CustomText, PanelContainer, Touchable } from '#/kit/ui';
import { DateUtils } from '#/kit/utils';
import type { ChequeBookRecord } from '#/network/apis/ChequeApi';
import { Constants } from '#/theme/Constants';
import { RowDetailItemComponent } from '#/ui/lists/RowDetailItemComponent';
import { themedStyles } from '#/ui/styles/themedStyles';

interface Props {
  readonly book: ChequeBookRecord;
  readonly onPress: (book: ChequeBookRecord) => void;
}

/** A row in the list of a deposit's cheque books. */
export const PaperBookItem = memo(function PaperBookItem({ book, onPress }: Props) {
  const { serialNumber, chequeMedia, sheetsCount, issueDate } = book;
  const { chequeBook, chequeSheetsCount, bookIssueDate } = i18n.cheque;
  const media = textOf(i18n.payCheque.chequeMediaType, chequeMedia);
  return (
    <PanelContainer hasShadow paddingHorizontal={0} paddingVertical={0}>
      <Touchable onPress={() => onPress(book)} style={styles.book}>
        <View style={styles.header}>
          <CustomText kind="heading" number fontWeight="bold" style={styles.number}>
            {`${chequeBook}: ${serialNumber}`}
          </CustomText>
          {media ? <Badge type="info" text={media} /> : null}
        </View>
        <RowDetailItemComponent title={chequeSheetsCount} text={sheetsCount} />
        <RowDetailItemComponent
          title={bookIssueDate}
          text={DateUtils.toLocaleDate(issueDate, DateUtils.Formats.simpleDate3)}
        />
      </Touchable>
    </PanelContainer>
  );
});

const styles = themedStyles(() => ({
  book: { padding: Constants.viewPadding },
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  number: { flexGrow: 1 },
}));
