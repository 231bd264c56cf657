import { type ReactNode, useMemo } from 'react';
import { DragSortableView, type DragSortableViewProps } from './DragSortableView';

export interface AutoDragSortableViewProps<T> extends Omit<DragSortableViewProps<T>, 'scrolling'> {
  /**
   * How far the list scrolls in one step while a row is held near the list's edge. If the row is held beyond the edge,
   * the step is up to three times as long.
   */
  readonly autoThrottle?: number;
  /** Minimum time between two steps by which the list scrolls while a row is held near its edge, in milliseconds. */
  readonly autoThrottleDuration?: number;
}

/**
 * A list of rows of equal height, which the customer sorts by dragging. It fills its parent and scrolls, also while a
 * row is held.
 */
export function AutoDragSortableView<T>({
  autoThrottle = 5,
  autoThrottleDuration = 1,
  ...rest
}: AutoDragSortableViewProps<T>): ReactNode {
  const scrolling = useMemo(
    () => ({ step: autoThrottle, period: autoThrottleDuration }),
    [autoThrottle, autoThrottleDuration],
  );
  return <DragSortableView {...rest} scrolling={scrolling} />;
}
