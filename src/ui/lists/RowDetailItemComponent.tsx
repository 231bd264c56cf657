import type { ReactNode } from 'react';
import { Image, View, type ImageSourcePropType } from 'react-native';
import { Colors } from '#/theme/Colors';
import { localizeNumbers } from '#/utils/text/digits';
import { fitsWords, lineSize } from '../styles/fittingSize';
import { Badge } from '../basics/Badge';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { PanelContainer, type PanelContainerProps } from '../basics/PanelContainer';
import { grown } from '../styles/grown';
import { TEXT_END } from '../styles/textEnd';
import { themedStyles } from '../styles/themedStyles';

export interface RowDetailItemProps {
  readonly type?: 'TEXT' | 'TEXT-ICON' | 'BADGE';
  readonly title: string;
  readonly text?: string | number | null;
  /** The value gets the rest. */
  readonly keyWidthPercentage?: number;
  /** Pushes what stands in the value's place to its end; texts always stand there. */
  readonly spaceBetween?: boolean;
  /** From this length on the value is cut and opens whole in a sheet. */
  readonly maxLength?: number;
  readonly numberOfLines?: number;
  /** Of a badge. */
  readonly color?: string;
  readonly icon?: string;
  readonly image?: ImageSourcePropType;
}

const SIZE = 14;
const BADGE_LENGTH = 16;

/** One word, the groups of a number, or an amount with its currency. */
const UNBROKEN = /^(\S*|[\d۰-۹\s\u200e*x]+|[\d۰-۹.,٫٬-]+ \p{L}+)$/u;
/** Receipts are narrower than panels. */
const EDGES = 25;

/** A key and its value, in columns that stay the same from row to row. */
export function RowDetailItemComponent(props: RowDetailItemProps): ReactNode {
  const { title, keyWidthPercentage = 40 } = props;
  // Large letters would break the longest words of a narrow column.
  const keyWidth = Math.max(keyWidthPercentage, Math.min(50, grown(keyWidthPercentage)));
  return (
    <View style={styles.row}>
      <CustomText quiet style={fitsWords(title, SIZE, keyWidth / 100) && { width: `${keyWidth}%` }}>
        {title}
      </CustomText>
      <Value {...props} width={100 - keyWidth} />
    </View>
  );
}

interface DetailRowsProps {
  readonly rows: readonly (readonly [title: string, text: string | undefined])[];
}

/** Only those that have a text. */
export const DetailRows = ({ rows }: DetailRowsProps): ReactNode =>
  rows.map(([title, text], place) =>
    text ? <RowDetailItemComponent key={place} title={title} text={text} /> : null,
  );

/** A panel with nothing else: each row keeps its distance from what is above it, the first one too. */
export const RowsPanel = (props: Omit<PanelContainerProps, 'style'>): ReactNode => (
  <PanelContainer hasShadow {...props} style={styles.panel} />
);

function Value({
  type = 'TEXT',
  text,
  width,
  spaceBetween = false,
  maxLength,
  numberOfLines,
  color,
  icon,
  image,
}: RowDetailItemProps & { readonly width: number }): ReactNode {
  const value = localizeNumbers(text);
  if (type === 'BADGE') {
    return (
      <>
        {spaceBetween && <View style={styles.space} />}
        <Badge text={value} customColor={color} maxLength={maxLength ?? BADGE_LENGTH} />
      </>
    );
  }
  if (type === 'TEXT-ICON') {
    return (
      <View style={[styles.pictured, { width: `${width}%` }, spaceBetween && styles.atEnd]}>
        {icon && !image ? <Icon icon={icon} size={20} color={Colors.textDark} /> : null}
        {image && !icon ? <Image source={image} resizeMode="contain" style={styles.image} /> : null}
        <CustomText style={styles.text}>{value}</CustomText>
      </View>
    );
  }
  const isUnbroken = UNBROKEN.test(value);
  const hasColumn = !isUnbroken && fitsWords(value, SIZE, width / 100);
  return (
    <View style={hasColumn ? { width: `${width}%` } : styles.unbroken}>
      <CustomText
        maxLength={maxLength}
        numberOfLines={numberOfLines}
        style={[styles.text, styles.endText, isUnbroken && { fontSize: lineSize(value, SIZE, EDGES) }]}
      >
        {value}
      </CustomText>
    </View>
  );
}

const styles = themedStyles(() => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 12 },
  panel: { paddingTop: 3 },
  // A number is one unit: when its column is too narrow, it takes a line of its own.
  unbroken: { maxWidth: '100%', marginStart: 'auto' },
  space: { flex: 1 },
  pictured: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  atEnd: { justifyContent: 'flex-end' },
  image: { width: 20, height: 20 },
  text: { flexShrink: 1 },
  endText: { textAlign: TEXT_END },
}));
