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
  /** It waits for the answer to an order. */
  isHeld?: boolean;
}

interface State {
  readonly loading: boolean;
  /** The owner's word, as it was last drawn. */
  readonly wanted: boolean;
}

/** Blocks the whole screen while something loads. */
export class ScreenLoader extends Component<ScreenLoaderProps, State> {
  override state: State = { loading: false, wanted: false };

  /** Whoever spoke last is heard: an owner who draws again without another word has said nothing. */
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
      // The veil fades in by itself. A browser's window that fades out would hold the focus meanwhile.
      animationType="none"
      statusBarTranslucent
      onRequestClose={() => undefined}
      onDismiss={onDismiss}
    >
      <Loading isHeld={isHeld} />
    </Modal>
  );
}
