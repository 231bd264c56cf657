import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { TEXT_END } from '../styles/textEnd';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';
import type { Fact, Facts } from './facts';

/** Letters need a darker shade than the mark beside them. */
const readable = (color: string | undefined): string => {
  if (color === Colors.succeedTextColor) return Tones.rightText;
  return color === Colors.failedTextColor ? Tones.wrongText : Colors.textDark;
};

function Value({ fact: { value, time, image, mark } }: { readonly fact: Fact }): ReactNode {
  return (
    <View style={styles.values}>
      {time !== undefined && <Icon icon={Icons.date} size={15} color={Colors.orange} />}
      {mark?.icon && <Icon icon={mark.icon} size={25} color={mark.color} />}
      <CustomText
        fontWeight={mark ? 'bold' : 'normal'}
        style={[styles.value, mark && { color: readable(mark.color) }]}
      >
        {value}
      </CustomText>
      {time !== undefined && (
        <>
          <View style={styles.gap} />
          <Icon icon={Icons.clock} size={15} color={Colors.orange} />
          <CustomText style={styles.value}>{time}</CustomText>
        </>
      )}
      {image !== undefined && <Image aria-hidden source={image} resizeMode="contain" style={styles.logo} />}
    </View>
  );
}

interface Props {
  readonly facts: Facts;
  /** On a page of its own, not in a list. */
  readonly isSpacious?: boolean;
}

/** Labels at the start, values at the end; a value that doesn't fit beside its label stands under it. */
export const FactList = ({ facts, isSpacious = false }: Props): ReactNode => (
  <View style={[styles.list, isSpacious && styles.spacious]}>
    {facts.map(
      (one, place) =>
        one && (
          <View key={place} style={styles.line}>
            <CustomText quiet style={styles.label}>{`${one.label}:`}</CustomText>
            <Value fact={one} />
          </View>
        ),
    )}
  </View>
);

const styles = themedStyles(() => ({
  list: { gap: 8 },
  spacious: { gap: 16 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 15 },
  label: { fontSize: 13, lineHeight: 24 },
  values: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    marginStart: 'auto',
  },
  value: { flexShrink: 1, textAlign: TEXT_END },
  gap: { width: 5 },
  logo: { width: 20, height: 20 },
}));
