import { Component, type ReactNode } from 'react';
import { rethrow } from '../rethrow';
import { getState } from './store';

/**
 * Catches errors while a screen renders, so that the other screens keep working: the customer can go back or try again.
 */
export class ScreenBoundary extends Component<{ id: string; children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown): void {
    rethrow(error);
  }

  override render(): ReactNode {
    if (!this.state.hasFailed) return this.props.children;
    const { LoadFailed } = getState().placeholders;
    if (!LoadFailed) return null;
    const retry = async () => {
      this.setState({ hasFailed: false });
      return true;
    };
    return <LoadFailed id={this.props.id} retry={retry} />;
  }
}
