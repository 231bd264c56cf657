import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { Colors } from '#/theme/Colors';
import { Constants } from '#/theme/Constants';
import type { SheetProps } from '#/ui/sheets/openSheet';
import { Sheet } from '#/ui/sheets/Sheet';

export interface PaymentSheetParts {
  readonly header: ReactNode;
  readonly tabs: ReactNode;
  readonly mainButton: ReactNode;
  readonly isBusy: boolean;
}

interface Props extends SheetProps, PaymentSheetParts {
  readonly onShow: () => void;
  readonly onClose: () => void;
}

/** Lays out the parts that `PaymentModal` passes to it. */
export const PaymentSheet = ({ header, tabs, mainButton, isBusy, ...frame }: Props): ReactNode => (
  <Sheet
    {...frame}
    label={i18n.paymentScreen.title}
    header={header}
    buttons={mainButton}
    loading={isBusy}
    closesBeside={false}
    padding={0}
    maxHeight={Constants.screenHeight - 15}
    backgroundColor={Colors.screenBackgroundColor}
  >
    {tabs}
  </Sheet>
);
