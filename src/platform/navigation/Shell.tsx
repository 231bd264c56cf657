import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

export interface ShellProps {
  readonly backgroundColor?: string;
  readonly children: ReactNode;
}

export function Shell({ backgroundColor, children }: ShellProps): ReactNode {
  return (
    <GestureHandlerRootView style={[styles.fill, { backgroundColor }]}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        {/* Android no longer shrinks an edge-to-edge window for the keyboard. */}
        <KeyboardAvoidingView behavior="padding" enabled={Platform.OS === 'android'} style={styles.fill}>
          {children}
        </KeyboardAvoidingView>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
