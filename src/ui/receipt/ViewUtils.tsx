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
  /** In a small badge before the label. */
  readonly icon?: string;
  /** Of badge, label and value. */
  readonly color?: string;
  readonly image?: ImageSourcePropType | null;
  /** The owner, under the value. */
  readonly subTitle?: string;
}

interface MainText {
  readonly title: string;
  readonly bgColor?: string;
  readonly color?: string;
}

/** Keeps its size whatever the phone's letters are, as the picture of it does. */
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

/** One text that the customer needs at once, such as a code. */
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

/** A group of rows; what does not apply may stand among them as nothing, and what nobody knows is left out. */
const getSection = (rows: readonly (ReceiptRow | false | undefined)[]): ReactNode => (
  <View style={styles.section}>
    {rows.map(
      (row, place) =>
        row &&
        !(isEmpty(row.value) && isEmpty(row.subTitle)) && <Fragment key={place}>{getRow(row)}</Fragment>,
    )}
  </View>
);

/** The pieces that receipts and summaries of payments are made of. */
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
