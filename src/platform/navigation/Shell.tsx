import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { showFocusedField } from '../keepFieldInSight';
import { touchWatch } from '../lastTouch';
import { windowEdges } from './windowEdges';

export interface ShellProps {
  readonly backgroundColor?: string;
  readonly children: ReactNode;
}

/** Leaves space for the keyboard, since Android no longer shrinks an edge-to-edge window for it. */
function AboveKeyboard({ children }: { readonly children: ReactNode }): ReactNode {
  const { top, bottom } = useSafeAreaInsets();
  Object.assign(windowEdges, { top, bottom });
  return (
    <KeyboardAvoidingView
      behavior="padding"
      enabled={Platform.OS === 'android'}
      // The keyboard also covers the system's bar at the bottom, and screens already leave space for that.
      keyboardVerticalOffset={-bottom}
      style={styles.fill}
    >
      {/* Sheets are placed absolutely, and would ignore the padding that the view above adds for the keyboard. */}
      <View onLayout={showFocusedField} style={styles.fill}>
        {children}
      </View>
    </KeyboardAvoidingView>
  );
}

export function Shell({ backgroundColor, children }: ShellProps): ReactNode {
  return (
    <GestureHandlerRootView {...touchWatch} style={[styles.fill, { backgroundColor }]}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <AboveKeyboard>{children}</AboveKeyboard>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
