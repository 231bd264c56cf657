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
  /** The sheet that takes the place of the page. It closes when the order is carried out. */
  readonly sheet?: Pick<SheetHandle, 'isOpen' | 'dismiss'>;
  /** Says when the page is to be covered, for whoever covers it himself. */
  readonly onCover?: (isCovered: boolean) => void;
}

interface State {
  readonly isLocked: boolean;
  readonly isHeld: boolean;
}

const isCovered = ({ isLocked, isHeld }: State): boolean => isLocked && !isHeld;

/**
 * For pages on which something binding is confirmed without the payment sheet: stands in the page, covers it
 * while the bank is at work, and has nothing sent again once the page has gone.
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
        {/* On the page itself: what the customer has to choose or sign before comes to lie over it. */}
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
