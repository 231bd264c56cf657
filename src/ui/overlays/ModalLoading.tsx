import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { Loader } from '../basics/Loader';
import { SlowAnswer } from './SlowAnswer';

interface Props {
  /** What the sheet has ordered is on its way. */
  readonly isHeld?: boolean;
}

/** The veil over a busy sheet. */
export const ModalLoading = ({ isHeld = false }: Props): ReactNode => (
  <View accessible role="progressbar" aria-label={i18n.general.pleaseWait} aria-busy style={styles.veil}>
    <Loader loading />
    {isHeld && <SlowAnswer />}
  </View>
);

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    zIndex: 999,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000000cc',
  },
});
