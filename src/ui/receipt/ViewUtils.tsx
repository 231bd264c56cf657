import { Fragment, type ReactNode } from 'react';
import { View, type ImageSourcePropType } from 'react-native';
import { Colors } from '#/theme/Colors';
import { isEmpty } from '#/utils/text/cleanup';
import { behindLightText } from '../styles/contrast';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { FactRow } from '../facts/FactRow';
import { themedStyles } from '../styles/themedStyles';

export interface ReceiptRow {
  readonly label: string;
  readonly value?: string | number;
  /** Icon in a small badge before the label. */
  readonly icon?: string;
  /** Colour of badge, label and value. */
  readonly color?: string;
  readonly image?: ImageSourcePropType;
  /** Name of the account's owner, shown below the value. */
  readonly subTitle?: string;
}

interface MainText {
  readonly title: string;
  readonly bgColor?: string;
  readonly color?: string;
}

/** A row of a receipt. It ignores the phone's font size, so that it looks the same as in the shared picture. */
const getRow = ({ label, value = '', icon, color, image, subTitle }: ReceiptRow): ReactNode => (
  <View style={styles.row}>
    <FactRow
      look="bold"
      resizable={false}
      color={color}
      badge={
        icon ? (
          <View style={[styles.badge, color ? { backgroundColor: `${color}33` } : undefined]}>
            <Icon icon={icon} size={10} color={color ?? Colors.textDark} resizable={false} />
          </View>
        ) : undefined
      }
      fact={{ label, value: String(value), image: image ?? undefined, note: subTitle }}
    />
  </View>
);

/** A highlighted text that the customer needs at once, such as a code. */
function getMainText({ title, bgColor = Colors.light, color = Colors.textDark }: MainText): ReactNode {
  const backgroundColor = color === Colors.white ? behindLightText(bgColor, color) : bgColor;
  return (
    <View style={[styles.mainText, { backgroundColor }]}>
      <CustomText resizable={false} fontWeight="bold" style={{ fontSize: 15, color }}>
        {title}
      </CustomText>
    </View>
  );
}

/** A group of rows. Rows that are false or undefined, or have no value, are left out. */
const getSection = (rows: readonly (ReceiptRow | false | undefined)[]): ReactNode => (
  <View style={styles.section}>
    {rows.map(
      (row, place) =>
        row &&
        !(isEmpty(row.value) && isEmpty(row.subTitle)) && <Fragment key={place}>{getRow(row)}</Fragment>,
    )}
  </View>
);

/** Building blocks of receipts and payment summaries. */
export const ViewUtils = { getRow, getMainText, getSection } as const;

const styles = themedStyles(() => ({
  section: { paddingHorizontal: 25, paddingBottom: 5 },
  row: { marginTop: 15 },
  badge: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: Colors.divider,
  },
  mainText: {
    alignSelf: 'center',
    marginTop: 20,
    paddingVertical: 8,
    paddingHorizontal: 20,
    borderRadius: 20,
  },
}));
