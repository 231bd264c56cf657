import { type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { BankRecord } from '#/utils/accounts/BanksInfo';
import { FacePlate } from './FacePlate';
import { physicalSides } from './physicalSides';
import { FACE_WIDTH } from './SliderStyles';

export interface CardFaceProps {
  /** Unset as long as it isn't known. */
  readonly bank?: BankRecord;
  /** At the left of the bank's name. */
  readonly badge?: ReactNode;
  /** How strongly the bank's sign shows in the corner. */
  readonly signOpacity?: number;
  /** At the foot of the card. */
  readonly children?: ReactNode;
  /** Over the whole card. */
  readonly overlay?: ReactNode;
}

/** The plastic: the bank's name and sign, in the same places in every language. */
export function CardFace({ bank, badge, signOpacity = 0.06, children, overlay }: CardFaceProps): ReactNode {
  const { rowFromRight, left, rightEdge } = physicalSides();
  return (
    <FacePlate>
      {bank && (
        <Image
          aria-hidden
          source={bank.logoBig}
          resizeMode="contain"
          style={[styles.sign, { opacity: signOpacity, [rightEdge]: -20 }]}
        />
      )}
      <View style={[styles.head, { flexDirection: rowFromRight }]}>
        {bank ? (
          <Image
            source={bank.logoWithText}
            accessibilityLabel={bank.title}
            resizeMode="contain"
            style={styles.bank}
          />
        ) : (
          <View style={styles.unknown} />
        )}
        <View style={styles.badge}>{badge}</View>
      </View>
      <View style={[styles.foot, { alignItems: left }]}>{children}</View>
      {overlay}
    </FacePlate>
  );
}

const styles = StyleSheet.create({
  sign: { position: 'absolute', bottom: -20, width: FACE_WIDTH * 0.4, height: 150 },
  head: { height: 40, alignItems: 'flex-start', justifyContent: 'space-between' },
  bank: { width: 120, height: 36, marginHorizontal: -4 },
  badge: { flexShrink: 1 },
  unknown: { width: 36, height: 36, borderRadius: 18, backgroundColor: '#7F7F7F14' },
  foot: { flex: 1, justifyContent: 'flex-end' },
});
