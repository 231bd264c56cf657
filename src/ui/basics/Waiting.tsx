import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader, type LoaderProps } from './Loader';

/** In the middle of a place whose content is on its way. */
export const Waiting = (size: Pick<LoaderProps, 'width' | 'height'>): ReactNode => (
  <View style={styles.middle}>
    <Loader loading {...size} />
  </View>
);

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
