import { type ReactNode, useRef } from 'react';
import { i18n } from '#/i18n';
import { openSheet, type SheetProps } from '#/kit/ui';
import { MivoWheelPicker, type WheelHandle } from '#/ui/wheels/MivoWheelPicker';
import { WheelSheet } from '#/ui/wheels/WheelSheet';

interface Props extends SheetProps<number> {
  readonly title: string;
  readonly rows: readonly string[];
  readonly selectedIndex?: number;
}

function CountSheet({ sheet, title, rows, selectedIndex }: Props): ReactNode {
  const wheel = useRef<WheelHandle>(null);
  return (
    <WheelSheet
      sheet={sheet}
      label={title}
      confirmTitle={i18n.general.submit}
      onConfirm={() => sheet.close(wheel.current?.getSelectedIndex() ?? 0)}
    >
      <MivoWheelPicker ref={wheel} data={rows} defaultIndex={selectedIndex} label={title} />
    </WheelSheet>
  );
}

/** Lets the customer choose the number of scheduled transfers on a wheel; returns the index of the chosen row. */
export const chooseCount = (props: Omit<Props, 'sheet'>): Promise<number | undefined> =>
  openSheet(CountSheet, props).answer;
