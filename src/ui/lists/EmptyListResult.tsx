import { type ReactNode } from 'react';
import { Image, View, type ImageSourcePropType } from 'react-native';
import { CustomText } from '../basics/CustomText';
import { Illustration } from '../pictures/Illustration';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';

export interface EmptyListResultProps {
  readonly message?: string;
  /** Without one, a small picture of a vacant place. */
  readonly image?: ImageSourcePropType;
  readonly error?: boolean;
  /** True: right under what stands above it. */
  readonly removeMargin?: boolean;
}

/** Stands in place of the rows of a list that has none. */
export function EmptyListResult({
  message,
  image,
  error = false,
  removeMargin = false,
}: EmptyListResultProps): ReactNode {
  return (
    <View style={[styles.panel, !removeMargin && styles.lowered]}>
      {image ? <Image source={image} /> : <Illustration kind={error ? 'error' : 'empty'} />}
      <CustomText kind="note" quiet style={[styles.message, error && styles.wrong]}>
        {message}
      </CustomText>
    </View>
  );
}

const styles = themedStyles(() => ({
  panel: { height: 150, alignItems: 'center', justifyContent: 'center' },
  lowered: { marginTop: '20%' },
  message: { marginTop: 25, textAlign: 'center' },
  wrong: { color: Tones.wrongText },
}));
