import { type ReactNode } from 'react';
import { Image, View } from 'react-native';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import { CustomerColors } from '#/theme/CustomerColors';
import { isDark } from '#/theme/displaySetting';
import type { BankRecord } from '#/utils/BanksInfo';
import { gradient } from '../gradient';
import { Surface } from '../Surface';
import { themedStyles } from '../themedStyles';
import { physicalSides } from './physicalSides';
import { FACE_HEIGHT, FACE_WIDTH } from './SliderStyles';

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
    <Surface value="panel">
      <View style={styles.shadow}>
        <View
          style={[
            styles.card,
            gradient(
              `linear-gradient(200deg, ${Colors.panelBackgroundColor} 25%, ${CustomerColors.primaryTint})`,
            ),
          ]}
        >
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
            {badge}
          </View>
          <View style={[styles.foot, { alignItems: left }]}>{children}</View>
          {overlay}
        </View>
      </View>
    </Surface>
  );
}

const styles = themedStyles(() => ({
  shadow: {
    width: FACE_WIDTH,
    height: FACE_HEIGHT,
    borderRadius: Constants.panelRadius,
    boxShadow: isDark() ? '0 0 0 1px #FFFFFF12, 0 14px 24px -14px #00000099' : '0 20px 24px -20px #0E3A42A0',
  },
  card: {
    flex: 1,
    paddingTop: 15,
    paddingHorizontal: 20,
    paddingBottom: 10,
    borderRadius: Constants.panelRadius,
    backgroundColor: Colors.panelBackgroundColor,
    overflow: 'hidden',
  },
  sign: { position: 'absolute', bottom: -20, width: FACE_WIDTH * 0.4, height: 150 },
  head: { height: 40, alignItems: 'flex-start', justifyContent: 'space-between' },
  bank: { width: 120, height: 36, marginHorizontal: -4 },
  unknown: { width: 36, height: 36, borderRadius: 18, backgroundColor: '#7F7F7F14' },
  foot: { flex: 1, justifyContent: 'flex-end' },
}));
