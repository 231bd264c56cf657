import { type ReactNode, useRef } from 'react';
import { Colors } from '#/theme/Colors';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { SearchView } from '../lists/SearchView';
import { BasicModalHeader } from './BasicModalHeader';
import { ModalLoading } from './ModalLoading';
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
  /** Background of the content and of the buttons. */
  readonly backgroundColor?: string;
  /** Covers the sheet with a spinner, so that nothing in it can be pressed. */
  readonly loading?: boolean;
  /** If set, the header offers a search. Receives the text with Persian letters and ASCII digits. */
  readonly onSearch?: (text: string) => void;
  /** Placeholder of the search field. */
  readonly searchHint?: string;
  /** What Android's back button does instead of closing the sheet. */
  readonly onBack?: () => void;
}

/** A sheet without a title needs a `label` for screen readers. */
export type SheetViewProps = CommonProps &
  (
    | { readonly title: string; readonly label?: string }
    | { readonly title?: undefined; readonly label: string }
  );

/** The root element of every sheet's component. */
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
    // Closing the search clears its text. The results must stay on screen while the sheet slides away.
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
      // The search field lies above the sheet and wouldn't slide away with it.
      onLeaving={() => search.current?.hide()}
    />
  );
}
