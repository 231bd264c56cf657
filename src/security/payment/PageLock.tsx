import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseComponent } from '#/ui/base/BaseComponent';
import { Binding } from '#/ui/basics/Binding';
import { Loading } from '#/ui/overlays/Loading';
import { ScreenLoader } from '#/ui/screen/ScreenLoader';
import type { SheetHandle } from '#/ui/sheets/SheetHandle';
import { carryOut } from './carryOut';
import type { WriteOrder } from './Order';

interface Props {
  /**
   * The sheet on which the customer confirms the order; absent if he confirms it on a page. The sheet closes once the
   * order has been carried out or its result is unknown.
   */
  readonly sheet?: Pick<SheetHandle, 'isOpen' | 'dismiss'>;
  /** Called when the page must be covered or uncovered. If given, the parent covers the page itself. */
  readonly onCover?: (isCovered: boolean) => void;
}

interface State {
  readonly isLocked: boolean;
  readonly isHeld: boolean;
}

const isCovered = ({ isLocked, isHeld }: State): boolean => isLocked && !isHeld;

/**
 * For pages that confirm an order without the payment sheet. Rendered inside the page, it covers the page while the
 * bank is working. Once the page has unmounted, the order isn't sent again.
 */
export class PageLock extends BaseComponent<Props, State> {
  override state: State = { isLocked: false, isHeld: false };

  carryOut = (writeOrder: WriteOrder): Promise<void> => {
    const unlock = () => this.setState({ isLocked: false, isHeld: false });
    return carryOut(writeOrder, {
      isOpen: () => !this.isClosed && this.props.sheet?.isOpen !== false,
      lock: () => this.setState({ isLocked: true }),
      hold: () => this.setState({ isHeld: true }),
      unlock,
      close: () => {
        unlock();
        this.props.sheet?.dismiss();
      },
    });
  };

  override componentDidUpdate(_: Props, before: State): void {
    if (isCovered(before) !== isCovered(this.state)) this.props.onCover?.(isCovered(this.state));
  }

  override render(): ReactNode {
    return (
      <>
        <Binding />
        {/* Rendered inside the page, so that sheets on which the customer must choose or sign something first open
           above it. */}
        {isCovered(this.state) && !this.props.onCover && (
          <View style={StyleSheet.absoluteFill}>
            <Loading />
          </View>
        )}
        <ScreenLoader loading={this.state.isHeld} isHeld />
      </>
    );
  }
}
