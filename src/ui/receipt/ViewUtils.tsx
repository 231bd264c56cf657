import { Fragment, type ReactNode } from 'react';
import { Image, View, type ImageSourcePropType } from 'react-native';
import { Colors } from '#/theme/Colors';
import { behindLightText } from '../styles/contrast';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { TEXT_END } from '../styles/textEnd';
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

/** A value that doesn't fit beside its label takes a line of its own: numbers and names are never cut. */
function getRow({ label, value, icon, color, image, subTitle }: ReceiptRow): ReactNode {
  const shade = color && { color };
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <View style={styles.start}>
          {icon ? (
            <View style={[styles.badge, color ? { backgroundColor: `${color}33` } : undefined]}>
              <Icon icon={icon} size={10} color={color ?? Colors.textDark} resizable={false} />
            </View>
          ) : null}
          <CustomText quiet resizable={false} style={[styles.label, shade]}>
            {label}
          </CustomText>
        </View>
        <View style={styles.end}>
          <CustomText resizable={false} fontWeight="bold" style={[styles.value, shade]}>
            {value}
          </CustomText>
          {image ? <Image source={image} resizeMode="contain" style={styles.logo} /> : null}
        </View>
      </View>
      {subTitle ? (
        <CustomText kind="note" resizable={false} fontWeight="bold" style={styles.subTitle}>
          {subTitle}
        </CustomText>
      ) : null}
    </View>
  );
}

/** One text that the customer needs at once, such as a code. */
function getMainText({ title, bgColor = Colors.light, color = Colors.textDark }: MainText): ReactNode {
  const backgroundColor = color === Colors.white ? behindLightText(bgColor, color) : bgColor;
  return (
    <View style={[styles.mainText, { backgroundColor }]}>
      <CustomText kind="heading" resizable={false} fontWeight="bold" style={{ color }}>
        {title}
      </CustomText>
    </View>
  );
}

/** A group of rows; what does not apply may stand among them as nothing. */
const getSection = (rows: readonly (ReceiptRow | false | undefined)[]): ReactNode => (
  <View style={styles.section}>
    {rows.map((row, place) => row && <Fragment key={place}>{getRow(row)}</Fragment>)}
  </View>
);

/** The pieces that receipts and summaries of payments are made of. */
export const ViewUtils = { getRow, getMainText, getSection } as const;

const styles = themedStyles(() => ({
  section: { paddingHorizontal: 25, paddingBottom: 5 },
  row: { marginTop: 15 },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 10,
  },
  start: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  badge: {
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: Colors.divider,
  },
  label: { fontSize: 13, lineHeight: 24 },
  end: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 5, marginStart: 'auto' },
  value: { flexShrink: 1, textAlign: TEXT_END },
  logo: { width: 25, height: 25 },
  subTitle: { textAlign: TEXT_END },
  mainText: {
    alignSelf: 'center',
    marginTop: 20,
    paddingVertical: 8,
    paddingHorizontal: 20,
    borderRadius: 20,
  },
}));
