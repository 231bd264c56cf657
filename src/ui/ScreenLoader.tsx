import { Component, type ReactNode } from 'react';
import { Modal, Platform, View } from 'react-native';
import { Navigation } from '#/platform/navigation';
import { Colors } from '#/theme/Colors';
import { Loader } from './Loader';
import { themedStyles } from './themedStyles';

export interface ScreenLoaderProps {
  loading?: boolean;
  transparent?: boolean;
  onDismiss?: () => void;
}

interface State {
  readonly loading: boolean;
  /** `setLoading` is the reason for this drawing, not the owner. */
  readonly isSet: boolean;
}

/** Blocks the whole screen while something loads. */
export class ScreenLoader extends Component<ScreenLoaderProps, State> {
  override state: State = { loading: false, isSet: false };

  /** `setLoading` counts until the owner draws again; then the property has the last word. */
  static getDerivedStateFromProps({ loading = false }: ScreenLoaderProps, { isSet }: State): Partial<State> {
    return isSet ? { isSet: false } : { loading };
  }

  override shouldComponentUpdate(_: ScreenLoaderProps, { loading }: State): boolean {
    return loading !== this.state.loading;
  }

  private stopListening?: () => void;

  override componentDidMount(): void {
    this.holdBack();
  }

  override componentDidUpdate(): void {
    this.holdBack();
  }

  override componentWillUnmount(): void {
    this.stopListening?.();
  }

  /** The phone's own button ends at the window; a browser's would reach the screen beneath. */
  private holdBack(): void {
    const { loading } = this.state;
    if (loading === Boolean(this.stopListening)) return;
    this.stopListening?.();
    this.stopListening = loading ? Navigation.onBackPress(() => true) : undefined;
  }

  setLoading = (loading: boolean): void => this.setState({ loading, isSet: true });

  override render(): ReactNode {
    const { transparent = true, onDismiss } = this.props;
    return (
      <Modal
        visible={this.state.loading}
        transparent={transparent}
        animationType={Platform.OS === 'ios' ? 'none' : 'fade'}
        statusBarTranslucent
        onRequestClose={() => undefined}
        onDismiss={onDismiss}
      >
        <View style={styles.veil}>
          <Loader loading width={150} height={150} />
        </View>
      </Modal>
    );
  }
}

const styles = themedStyles(() => ({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${Colors.screenBackgroundColor}DD`,
  },
}));
