import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader, type LoaderProps } from './Loader';

/** A spinner in the middle of an area whose content is loading. */
export const Waiting = (size: Pick<LoaderProps, 'width' | 'height'>): ReactNode => (
  <View style={styles.middle}>
    <Loader loading {...size} />
  </View>
);

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
