import type { ReactNode } from 'react';
import { Image, View, type ImageSourcePropType } from 'react-native';
import { Colors } from '#/theme/Colors';
import { localizeNumbers } from '#/utils/text/digits';
import { fitsLine, fitsTwoLines, fitsWords, lineSize } from '../styles/fittingSize';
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

/** One word, the groups of a number, an amount with its currency, or a day. */
const UNBROKEN = /^(\S*|[\d۰-۹\s\u200e*x]+|[\d۰-۹.,٫٬-]+ \p{L}+|(\S+ )?[\d۰-۹]+ \p{L}+ [\d۰-۹]{4})$/u;
/** Receipts are narrower than panels. */
const EDGES = 25;

/** A key and its value, in columns that stay the same from row to row. */
export function RowDetailItemComponent(props: RowDetailItemProps): ReactNode {
  const { type = 'TEXT', title, text, keyWidthPercentage = 40 } = props;
  // Large letters would break the longest words of a narrow column.
  const keyWidth = Math.max(keyWidthPercentage, Math.min(50, grown(keyWidthPercentage)));
  const column = fitsWords(title, SIZE, keyWidth / 100) && { width: `${keyWidth}%` as const };
  const place = type === 'TEXT' ? placeOf(localizeNumbers(text), 1 - keyWidth / 100) : 'column';
  return (
    <View style={[styles.row, place === 'end' && styles.shared]}>
      <CustomText quiet style={place === 'column' ? column : styles[place]}>
        {title}
      </CustomText>
      <Value {...props} width={place === 'column' ? 100 - keyWidth : undefined} />
    </View>
  );
}

/**
 * A short number stands at the end of the line, and leaves the key what it doesn't need. What would be broken in its
 * column, or take more than two lines there, has a line for itself unless it fits beside the key.
 */
function placeOf(value: string, part: number): 'end' | 'column' | 'line' {
  if (UNBROKEN.test(value)) return fitsLine(value, SIZE, part) ? 'end' : 'line';
  return fitsWords(value, SIZE, part) && fitsTwoLines(value, SIZE, part) ? 'column' : 'line';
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
}: RowDetailItemProps & { readonly width?: number }): ReactNode {
  const value = localizeNumbers(text);
  if (type === 'BADGE') {
    return (
      <View style={[styles.badge, spaceBetween && styles.badgeAtEnd]}>
        <Badge text={value} customColor={color} maxLength={maxLength ?? BADGE_LENGTH} />
      </View>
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
  return (
    <View style={width === undefined ? styles.unbroken : { width: `${width}%` }}>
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
  shared: { flexWrap: 'nowrap', columnGap: 10 },
  end: { flexShrink: 1 },
  line: { paddingEnd: 10 },
  panel: { paddingTop: 3 },
  // A number is one unit: when its column is too narrow, it takes a line of its own.
  unbroken: { maxWidth: '100%', marginStart: 'auto' },
  // As high as its word, also beside a key of two lines.
  badge: { maxWidth: '100%', alignSelf: 'center' },
  // Also on a line of its own, where the other values stand.
  badgeAtEnd: { marginStart: 'auto' },
  pictured: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  atEnd: { justifyContent: 'flex-end' },
  image: { width: 20, height: 20 },
  text: { flexShrink: 1 },
  endText: { textAlign: TEXT_END },
}));
