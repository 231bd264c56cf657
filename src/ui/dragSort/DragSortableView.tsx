import { Component, type ReactNode } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';
import { i18n } from '#/i18n';
import { Pressable } from '#/platform/pressable';
import { Constants } from '#/theme/Constants';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { DragBoard } from './DragBoard';
import type { DragBoardProps, DragGesture } from './DragBoardProps';
import { type Grid, moveItem } from './grid';

export interface DragSortableViewProps<T> extends Partial<
  Pick<
    DragBoardProps,
    | 'sortable'
    | 'fixedItems'
    | 'isDragFreely'
    | 'isDragItem'
    | 'delayLongPress'
    | 'maxScale'
    | 'minOpacity'
    | 'scaleDuration'
    | 'slideDuration'
    | 'scaleStatus'
    | 'scrolling'
  >
> {
  /** The items. A new array replaces the order that the customer has made. */
  readonly dataSource: readonly T[];
  readonly renderItem: (data: T, index: number) => ReactNode;
  readonly childrenWidth: number;
  readonly childrenHeight: number;
  readonly marginChildrenTop?: number;
  readonly marginChildrenBottom?: number;
  readonly marginChildrenLeft?: number;
  readonly marginChildrenRight?: number;
  readonly parentWidth?: number;
  readonly keyExtractor?: (data: T, index: number) => string;
  readonly onClickItem?: (list: readonly T[], data: T, index: number) => void;
  readonly onDragStart?: (index: number) => void;
  readonly onDragging?: (gesture: DragGesture, left: number, top: number, moveToIndex: number) => void;
  readonly onDragEnd?: (index: number, moveToIndex: number) => void;
  readonly onDataChange?: (list: T[]) => void;
}

interface SortableItem<T> {
  readonly data: T;
  /** Stays the same wherever the item is moved. */
  readonly key: string;
}

interface State<T> {
  readonly source: readonly T[];
  readonly items: readonly SortableItem<T>[];
  readonly keys: readonly string[];
  readonly grid: Grid;
}

const NONE: readonly number[] = [];
const DRAG_DELAY = 400;

/** A grid of equally large items, which the customer sorts: a long press lifts an item, and a drag moves it. */
export class DragSortableView<T> extends Component<DragSortableViewProps<T>, State<T>> {
  static getDerivedStateFromProps<T>(
    props: DragSortableViewProps<T>,
    state: State<T>,
  ): Partial<State<T>> | null {
    const grid = gridOf(props);
    const { grid: known } = state;
    const isNewSize = grid.itemWidth !== known.itemWidth || grid.itemHeight !== known.itemHeight;
    const isNewList = props.dataSource !== state.source;
    const isSameGrid = !isNewSize && grid.width === known.width && grid.count === known.count;
    if (isSameGrid && !isNewList) return null;
    const next = { ...state, grid: isSameGrid ? known : grid };
    return isNewList || isNewSize ? { ...next, ...build(props, state.items) } : next;
  }

  override state: State<T> = { ...build(this.props, []), grid: gridOf(this.props) };

  /** The list as it was when the item was dropped. */
  private droppedFrom?: readonly T[];

  getOriginalData = (): T[] => this.state.items.map(({ data }) => data);

  private readonly pickUp = (index: number): void => this.props.onDragStart?.(index);

  private readonly move: DragBoardProps['onMove'] = (...movement) => this.props.onDragging?.(...movement);

  private readonly letGo = (from: number, to: number): void => {
    this.droppedFrom = this.state.source;
    this.props.onDragEnd?.(from, to);
  };

  private readonly settle = (from: number, to: number): void => {
    // False if the parent component has passed another list in answer to the drop.
    const isStillThere = () => this.droppedFrom === this.state.source;
    if (from === to || !isStillThere()) return;
    this.setState(
      ({ items }) => {
        const moved = moveItem(items, from, to);
        return { items: moved, keys: moved.map(({ key }) => key) };
      },
      () => {
        if (isStillThere()) this.props.onDataChange?.(this.getOriginalData());
      },
    );
  };

  /** Moves an item one place, for customers who use a screen reader and can't drag. */
  private shift(from: number, to: number): void {
    const { fixedItems = NONE } = this.props;
    if (to < 0 || to >= this.state.items.length || fixedItems.includes(from) || fixedItems.includes(to))
      return;
    this.droppedFrom = this.state.source;
    this.settle(from, to);
  }

  private readonly renderItem = (slot: number): ReactNode => {
    const item = this.state.items[slot];
    if (!item) return null;
    const { renderItem, onClickItem } = this.props;
    const content = renderItem(item.data, slot);
    const moves = this.movesOf(slot);
    if (!onClickItem) {
      return (
        <View accessible {...moves}>
          {content}
        </View>
      );
    }
    return (
      <Pressable
        accessibilityRole="button"
        mayBeCovered
        {...moves}
        onPress={() => onClickItem(this.getOriginalData(), item.data, slot)}
      >
        {content}
      </Pressable>
    );
  };

  private movesOf(slot: number): Pick<ViewProps, 'accessibilityActions' | 'onAccessibilityAction'> {
    const { sortable = true, isDragItem = true } = this.props;
    if (!sortable || !isDragItem) return {};
    const { moveUp, moveDown } = i18n.general;
    return {
      accessibilityActions: [
        { name: 'moveUp', label: moveUp },
        { name: 'moveDown', label: moveDown },
      ],
      onAccessibilityAction: ({ nativeEvent: { actionName } }) =>
        this.shift(slot, actionName === 'moveUp' ? slot - 1 : slot + 1),
    };
  }

  override render(): ReactNode {
    const { props } = this;
    const itemStyle: ViewStyle = {
      width: props.childrenWidth,
      height: props.childrenHeight,
      marginTop: props.marginChildrenTop,
      marginBottom: props.marginChildrenBottom,
      marginStart: props.marginChildrenLeft,
      marginEnd: props.marginChildrenRight,
    };
    return (
      <DragBoard
        grid={this.state.grid}
        keys={this.state.keys}
        itemStyle={itemStyle}
        renderItem={this.renderItem}
        isRtl={GeneralUtils.isRtl()}
        sortable={props.sortable ?? true}
        fixedItems={props.fixedItems ?? NONE}
        isDragFreely={props.isDragFreely ?? false}
        isDragItem={props.isDragItem ?? true}
        delayLongPress={props.delayLongPress ?? DRAG_DELAY}
        maxScale={props.maxScale ?? 1.1}
        minOpacity={props.minOpacity ?? 0.8}
        scaleDuration={props.scaleDuration ?? 100}
        slideDuration={props.slideDuration ?? 300}
        scaleStatus={props.scaleStatus ?? 'scale'}
        scrolling={props.scrolling}
        onPickUp={this.pickUp}
        onMove={props.onDragging && this.move}
        onLetGo={this.letGo}
        onSettled={this.settle}
      />
    );
  }
}

function gridOf<T>(props: DragSortableViewProps<T>): Grid {
  const { marginChildrenTop = 0, marginChildrenBottom = 0 } = props;
  const { marginChildrenLeft = 0, marginChildrenRight = 0, parentWidth = Constants.screenWidth } = props;
  const itemWidth = props.childrenWidth + marginChildrenLeft + marginChildrenRight;
  return {
    count: props.dataSource.length,
    columns: Math.max(1, Math.floor(parentWidth / itemWidth)),
    itemWidth,
    itemHeight: props.childrenHeight + marginChildrenTop + marginChildrenBottom,
    width: parentWidth,
  };
}

let lastKey = 0;

/** Items that were already in the list keep their key, so that React moves their views instead of creating new ones. */
function build<T>(
  { dataSource, keyExtractor }: DragSortableViewProps<T>,
  before: readonly SortableItem<T>[],
): Pick<State<T>, 'source' | 'items' | 'keys'> {
  const known = new Map(before.map(({ data, key }) => [data, key]));
  const items = dataSource.map((data, index) => {
    const key = keyExtractor?.(data, index) ?? known.get(data) ?? String((lastKey += 1));
    known.delete(data);
    return { data, key };
  });
  return { source: dataSource, items, keys: items.map(({ key }) => key) };
}
