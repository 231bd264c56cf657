import type { ReactNode } from 'react';
import { Image, View, type ImageSourcePropType } from 'react-native';
import { CustomText } from '../basics/CustomText';
import { Loader } from '../basics/Loader';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';
import { cleanName } from '#/utils/text/cleanup';

export interface OwnerLineProps {
  readonly loading?: boolean;
  /** In full: money may go to whoever it is. */
  readonly name?: string;
  /** In place of a name that nobody knows. */
  readonly error?: string;
  /** Of the bank. */
  readonly logo?: ImageSourcePropType;
}

/** Under a number that was typed: whose it is. Nothing while there is nothing to say. */
export function OwnerLine({ loading = false, name, error, logo }: OwnerLineProps): ReactNode {
  const text = error ?? cleanName(name);
  if (!loading && !text) return null;
  return (
    <View accessibilityLiveRegion="polite" style={styles.line}>
      {loading ? (
        <Loader loading width={40} height={40} />
      ) : (
        <>
          {logo && <Image source={logo} resizeMode="contain" style={styles.logo} />}
          <CustomText kind="note" style={[styles.text, error !== undefined && styles.wrong]}>
            {text}
          </CustomText>
        </>
      )}
    </View>
  );
}

const styles = themedStyles(() => ({
  line: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 15,
    paddingVertical: 8,
  },
  logo: { width: 20, height: 20, marginEnd: 8 },
  text: { flexShrink: 1 },
  wrong: { color: Tones.wrongText },
}));
