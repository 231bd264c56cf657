import type { ReactNode } from 'react';
import { BaseComponent } from '#/ui/base/BaseComponent';
import { ScreenLoader } from '#/ui/screen/ScreenLoader';
import { carryOut } from './carryOut';
import type { WriteOrder } from './Order';

/**
 * For pages on which something binding is confirmed without the payment sheet: stands in the page, covers it
 * while the bank is at work, and has nothing sent again once the page has gone.
 */
export class PageLock extends BaseComponent<object, { readonly isLocked: boolean }> {
  override state = { isLocked: false };

  carryOut = (writeOrder: WriteOrder): Promise<void> => {
    const unlock = () => this.setState({ isLocked: false });
    return carryOut(writeOrder, {
      isOpen: () => !this.isClosed,
      lock: () => this.setState({ isLocked: true }),
      unlock,
      close: unlock,
    });
  };

  override render(): ReactNode {
    return <ScreenLoader loading={this.state.isLocked} />;
  }
}
