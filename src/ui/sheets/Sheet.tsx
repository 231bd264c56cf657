import { type ReactNode, useRef } from 'react';
import { Colors } from '#/theme/Colors';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { SearchView } from '../lists/SearchView';
import { BasicModalHeader } from '../overlays/BasicModalHeader';
import { ModalLoading } from '../overlays/ModalLoading';
import { SheetFrame, type SheetFrameProps } from './SheetFrame';

interface CommonProps extends Pick<
  SheetFrameProps,
  | 'sheet'
  | 'children'
  | 'buttons'
  | 'header'
  | 'draggable'
  | 'closesBeside'
  | 'fullScreen'
  | 'scrolls'
  | 'scroller'
  | 'padding'
  | 'maxHeight'
  | 'onShow'
  | 'onClose'
> {
  /** Behind the content; behind the buttons too. */
  readonly backgroundColor?: string;
  /** Veils the sheet, so that nothing in it can be pressed. */
  readonly loading?: boolean;
  /** Given: the header offers a search. Gets the text with Persian letters and ASCII digits. */
  readonly onSearch?: (text: string) => void;
  /** What the empty search field says. */
  readonly searchHint?: string;
  /** What Android's back button does in place of closing the sheet. */
  readonly onBack?: () => void;
}

/** A sheet without a title still needs a name for those who can't see it. */
export type SheetViewProps = CommonProps &
  (
    | { readonly title: string; readonly label?: string }
    | { readonly title?: undefined; readonly label: string }
  );

/** What a sheet's component draws: the whole sheet, as its state wants it now. */
export function Sheet({
  sheet,
  title,
  label = title,
  header,
  draggable: isDraggable = true,
  fullScreen = false,
  padding = 15,
  maxHeight = GeneralUtils.getContainerHeight(),
  backgroundColor = Colors.panelBackgroundColor,
  loading = false,
  onSearch,
  searchHint,
  onBack,
  ...frame
}: SheetViewProps): ReactNode {
  const draggable = isDraggable && !sheet.isHeld;
  const search = useRef<SearchView<never>>(null);

  const pressBack = (): void => {
    if (search.current?.isSearchViewOpen()) search.current.hide();
    else if (sheet.isHeld) return;
    else if (onBack) onBack();
    else if (draggable) sheet.dismiss();
  };

  const find = (text: string): void => {
    // What was found stays while the sheet slides away.
    if (sheet.isOpen) onSearch?.(text);
  };

  return (
    <SheetFrame
      {...frame}
      sheet={sheet}
      label={label}
      draggable={draggable}
      fullScreen={fullScreen}
      padding={padding}
      maxHeight={maxHeight}
      backgroundColor={backgroundColor}
      buttonsPadding={15}
      buttonsColor={backgroundColor}
      header={
        header ?? (
          <BasicModalHeader
            modalRef={{ close: sheet.dismiss, showSearchView: () => search.current?.show() }}
            title={title}
            onSearch={onSearch}
            draggable={!fullScreen && draggable}
            fullScreen={fullScreen}
            backgroundColor={backgroundColor}
          />
        )
      }
      veil={loading && <ModalLoading isHeld={sheet.isHeld} />}
      search={onSearch && <SearchView<never> ref={search} placeholder={searchHint} onSearch={find} />}
      onBack={pressBack}
      // It lies over the sheet, and would stay behind.
      onLeaving={() => search.current?.hide()}
    />
  );
}
