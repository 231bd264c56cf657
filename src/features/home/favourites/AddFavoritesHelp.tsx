import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { Animation, CustomText, Sheet, type SheetProps } from '#/kit/ui';
import { AnimationsLottie } from '#/ui/pictures/AnimationsLottie';

/** Explains how to add a service to the favourites. */
export const AddFavoritesHelp = ({ sheet }: SheetProps): ReactNode => (
  <Sheet sheet={sheet} label={i18n.general.help}>
    <View style={styles.help}>
      <CustomText style={styles.text}>{i18n.favorite.guideFavorites}</CustomText>
      <Animation source={AnimationsLottie.favorite} style={styles.animation} />
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  help: { alignItems: 'center', gap: 15 },
  text: { fontSize: 15, lineHeight: 30, textAlign: 'center' },
  animation: { width: 172, height: 172 },
});
