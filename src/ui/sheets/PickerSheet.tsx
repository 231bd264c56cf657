import type { ReactNode } from 'react';
import { Colors } from '#/theme/Colors';
import type { AnySheet } from './SheetHandle';
import { Sheet } from './Sheet';

interface PickerSheetProps {
  readonly sheet: AnySheet;
  /** Name of the field that is being filled. */
  readonly title?: string;
  /** If set, the list can be searched. */
  readonly onSearch?: (text: string) => void;
  /** A list that scrolls by itself, since the sheet doesn't. */
  readonly children: ReactNode;
  readonly onShow?: () => void;
}

/** A full-screen list from which the customer picks the value of a field. */
export const PickerSheet = ({ title = '', ...props }: PickerSheetProps): ReactNode => (
  <Sheet
    {...props}
    fullScreen
    padding={0}
    title={title}
    searchHint={title}
    backgroundColor={Colors.screenBackgroundColor}
  />
);
