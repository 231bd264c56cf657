import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { ErrorMessage } from '../basics/ErrorMessage';

/** While the code of a screen is on its way. */
export { Waiting } from '../basics/Waiting';

/**
 * In place of a screen whose code did not come or that failed to draw. What it would have told may have happened:
 * a receipt's payment has.
 */
export const LoadFailed = ({ retry }: { retry: () => void }): ReactNode => (
  <View style={[styles.middle, { backgroundColor: Colors.screenBackgroundColor }]}>
    <ErrorMessage message={i18n.exceptions.pageNotShown} onTrayAgainPress={retry} />
  </View>
);

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
