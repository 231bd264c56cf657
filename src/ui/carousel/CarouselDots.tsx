import { memo } from 'react';
import { View } from 'react-native';
import { Pressable } from '#/platform/pressable';
import { CustomerColors } from '#/theme/CustomerColors';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';

export interface CarouselDotsProps {
  readonly count: number;
  readonly index: number;
  /** For dots on a dark or coloured background. */
  readonly isLight?: boolean;
  readonly onPress: (pages: number) => void;
}

/** Maximum number of dots shown at once. */
const MOST = 7;

/** Dots that show which page is visible. A press on the left or right half turns one page. */
export const CarouselDots = memo(function CarouselDots({
  count,
  index,
  isLight = false,
  onPress,
}: CarouselDotsProps) {
  if (count < 2) return null;
  const shown = Math.min(count, MOST);
  const first = Math.min(count - shown, Math.max(0, index - (shown - 1) / 2));
  return (
    <View aria-hidden style={styles.strip}>
      {Array.from({ length: shown }, (_, at) => {
        const page = first + at;
        const isCut = (at === 0 && first > 0) || (at === shown - 1 && page < count - 1);
        return (
          <View
            key={page}
            style={[
              styles.dot,
              isLight && styles.light,
              isCut && styles.cut,
              page === index && styles.current,
              page === index && isLight && styles.currentLight,
            ]}
          />
        );
      })}
      <View style={styles.halves}>
        {[-1, 1].map((pages) => (
          <Pressable key={pages} repeats tabIndex={-1} onPress={() => onPress(pages)} style={styles.half} />
        ))}
      </View>
    </View>
  );
});

const styles = themedStyles(() => ({
  strip: {
    height: 30,
    minWidth: 120,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: Tones.hairline },
  light: { backgroundColor: '#FFFFFF66' },
  cut: { transform: [{ scale: 0.6 }] },
  current: { width: 18, backgroundColor: CustomerColors.primary },
  currentLight: { backgroundColor: '#FFFFFF' },
  halves: { position: 'absolute', top: 0, bottom: 0, start: 0, end: 0, flexDirection: 'row' },
  half: { flex: 1 },
}));
