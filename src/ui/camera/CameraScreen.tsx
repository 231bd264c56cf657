import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseScreen } from '../base/BaseScreen';

/** A full screen for a camera view, which its opener passes in. */
export class CameraScreen extends BaseScreen<{ readonly innerView: () => ReactNode }> {
  override render(): ReactNode {
    return <View style={styles.fill}>{this.props.innerView()}</View>;
  }
}

const styles = StyleSheet.create({ fill: { flex: 1, backgroundColor: '#000000' } });
