import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { i18n } from '#/i18n';
import { Icons } from '#/theme/Icons';
import { LinkButton } from '../basics/LinkButton';

export interface ScanButtonProps {
  readonly title?: string;
  readonly onPress?: () => void;
}

/** Opens the camera to scan a number instead of typing it. */
export const ScanButton = ({
  title = i18n.otp.qrScannerScreen.scanBtnTitle,
  onPress,
}: ScanButtonProps): ReactNode => (
  <LinkButton icon={Icons.bpms.barcodeScan} title={title} style={styles.place} onPress={() => onPress?.()} />
);

const styles = StyleSheet.create({
  // The button is higher than the room it takes, so that fingers can hit it.
  place: { alignSelf: 'flex-end', marginVertical: -5 },
});
