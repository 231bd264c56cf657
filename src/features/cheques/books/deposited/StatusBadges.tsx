import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n, textOf } from '#/i18n';
import { Badge } from '#/kit/ui';
import type { DepositedChequeRecord } from '#/network/apis/ChequeApi';
import { Colors } from '#/theme/Colors';

interface Props {
  readonly cheque: DepositedChequeRecord;
  readonly showsMedia?: boolean;
}

/** Badges with a cheque's status at the bank, and with its kind: paper or digital. */
export function StatusBadges({ cheque: { status, chequeMedia }, showsMedia = true }: Props): ReactNode {
  const text = textOf(i18n.cheque.transferredSheetStatus, status);
  return (
    <View style={styles.badges}>
      {showsMedia && chequeMedia === 'DIGITAL' && (
        <Badge type="info" text={i18n.payCheque.chequeMediaType.DIGITAL} />
      )}
      {text ? <Badge text={text} customColor={Colors.transferredSheetStatus[status]} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 5, marginStart: 'auto' },
});
