import { type ReactNode } from 'react';
import { View } from 'react-native';
import { System } from '#/app/System';
import { CustomText } from '../basics/CustomText';
import { themedStyles } from '../styles/themedStyles';

/** One widget in one state, with a caption. */
export function Specimen({ caption, children }: { caption: string; children: ReactNode }): ReactNode {
  return (
    <View style={styles.specimen}>
      <CustomText kind="caption" quiet style={styles.caption}>
        {caption}
      </CustomText>
      {children}
    </View>
  );
}

/** Picks the sample text for the current language of the widget gallery. */
export const say = (persian: string, english: string): string =>
  System.getInstance().themeConfig.localeSetting.currentLocale === 'fa_ir' ? persian : english;

const styles = themedStyles(() => ({
  specimen: { marginBottom: 15 },
  caption: { marginBottom: 4 },
}));
