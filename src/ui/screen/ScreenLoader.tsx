import { Component, type ReactNode } from 'react';
import { Modal } from 'react-native';
import { i18n } from '#/i18n';
import { useFocusBehind } from '#/platform/useFocusBehind';
import { useReLogin } from '../base/useReLogin';
import { Loading } from '../overlays/Loading';

export interface ScreenLoaderProps {
  loading?: boolean;
  transparent?: boolean;
  onDismiss?: () => void;
  /** True while an order of the customer, such as a payment, is being sent to the bank. */
  isHeld?: boolean;
}

interface State {
  readonly loading: boolean;
  /** The `loading` property at the last render. */
  readonly wanted: boolean;
}

/** Covers the whole screen while something is loading. */
export class ScreenLoader extends Component<ScreenLoaderProps, State> {
  override state: State = { loading: false, wanted: false };

  /**
   * The `loading` property takes effect only when it changes. Otherwise a render for another reason would undo
   * `setLoading`.
   */
  static getDerivedStateFromProps({ loading = false }: ScreenLoaderProps, { wanted }: State): State | null {
    return loading === wanted ? null : { loading, wanted: loading };
  }

  override shouldComponentUpdate({ isHeld }: ScreenLoaderProps, { loading }: State): boolean {
    return loading !== this.state.loading || isHeld !== this.props.isHeld;
  }

  setLoading = (loading: boolean): void => this.setState({ loading });

  override render(): ReactNode {
    const { transparent = true, onDismiss, isHeld } = this.props;
    const { loading } = this.state;
    return <Cover {...{ loading, transparent, onDismiss, isHeld }} />;
  }
}

function Cover({ loading, transparent, onDismiss, isHeld }: ScreenLoaderProps): ReactNode {
  const makesRoom = useReLogin();
  const isVisible = Boolean(loading && !makesRoom);
  useFocusBehind(isVisible);
  return (
    <Modal
      aria-label={i18n.general.pleaseWait}
      visible={isVisible}
      transparent={transparent}
      // The loading veil fades in by itself. In browsers, a modal that fades out would keep the focus meanwhile.
      animationType="none"
      statusBarTranslucent
      onRequestClose={() => undefined}
      onDismiss={onDismiss}
    >
      <Loading isHeld={isHeld} />
    </Modal>
  );
}
