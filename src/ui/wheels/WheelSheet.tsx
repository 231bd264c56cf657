import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { Sheet } from '../sheets/Sheet';
import { SheetButtons } from '../sheets/SheetButtons';
import type { AnySheet } from '../sheets/SheetHandle';
import { themedStyles } from '../styles/themedStyles';
import { Tones } from '../styles/tones';
import { WHEEL_ROW_HEIGHT } from './MivoWheelPicker';

export interface WheelSheetProps {
  readonly sheet: AnySheet;
  /** What is being chosen, for screen readers. */
  readonly label: string;
  /** The wheels, side by side. */
  readonly children: ReactNode;
  readonly confirmTitle?: string;
  readonly onConfirm: () => void;
}

/**
 * A sheet with wheels, a frame that marks their middle row, and two buttons. It can't be dragged, since dragging turns
 * the wheels.
 */
export function WheelSheet({
  sheet,
  label,
  children,
  confirmTitle = i18n.general.confirm,
  onConfirm,
}: WheelSheetProps): ReactNode {
  return (
    <Sheet
      sheet={sheet}
      label={label}
      padding={0}
      draggable={false}
      onBack={sheet.dismiss}
      scrolls={false}
      buttons={
        <SheetButtons
          title={confirmTitle}
          onPress={onConfirm}
          secondTitle={i18n.general.cancel}
          onSecondPress={sheet.dismiss}
        />
      }
    >
      <View style={styles.wheels}>
        {children}
        <View aria-hidden style={styles.lens}>
          <View style={styles.band} />
          <View style={styles.middle} />
          <View style={styles.band} />
        </View>
      </View>
    </Sheet>
  );
}

const styles = themedStyles(() => ({
  wheels: { flexDirection: 'row', justifyContent: 'center' },
  lens: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  band: { flex: 1, backgroundColor: Colors.panelBackgroundColor, opacity: 0.4 },
  middle: {
    height: WHEEL_ROW_HEIGHT,
    marginHorizontal: 15,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Tones.hairline,
  },
}));
