import { lazy, Suspense, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loader } from '#/kit/ui';
import { Elevation } from '#/ui/styles/elevation';

/** Loaded only when needed, since no other screen here uses the library that draws QR codes. */
const QrCode = lazy(async () => ({ default: (await import('#/platform/QrCode')).QrCode }));

export const QRCodeGenerator = ({ tobeEncodedValue }: { readonly tobeEncodedValue: string }): ReactNode => (
  <View style={styles.frame}>
    <Suspense fallback={<Loader loading />}>
      <View style={[styles.paper, Elevation.tile]}>
        <QrCode text={tobeEncodedValue} colour="#02114b" dot={5.7} padding={12} />
      </View>
    </Suspense>
  </View>
);

const styles = StyleSheet.create({
  frame: { minHeight: 189, alignItems: 'center', justifyContent: 'center', marginVertical: 15 },
  paper: { borderRadius: 16, overflow: 'hidden', backgroundColor: '#ffffff' },
});
