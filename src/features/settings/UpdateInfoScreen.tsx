import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { BaseScreen, ScreenView, UpdateContainer } from '#/kit/ui';

/** Shows whether there is a newer version of the app, and lets the customer install it. */
export class UpdateInfoScreen extends BaseScreen {
  override render(): ReactNode {
    return (
      <ScreenView>
        <View style={styles.content}>
          <UpdateContainer isModal={false} onIgnore={() => this.navigationPop()} />
        </View>
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({ content: { flex: 1, marginTop: Platform.OS === 'ios' ? 15 : 0 } });
