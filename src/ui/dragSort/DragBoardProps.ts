import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Grid } from './grid';

/**
 * The finger's position on the screen and its movement since the touch began. Not mirrored in right-to-left layouts.
 */
export interface DragGesture {
  readonly moveX: number;
  readonly moveY: number;
  readonly dx: number;
  readonly dy: number;
}

export interface DragBoardProps {
  readonly grid: Grid;
  /** Keys of the items, in the order of their cells. */
  readonly keys: readonly string[];
  readonly itemStyle: StyleProp<ViewStyle>;
  readonly renderItem: (slot: number) => ReactNode;
  readonly isRtl: boolean;
  readonly sortable: boolean;
  readonly fixedItems: readonly number[];
  readonly isDragFreely: boolean;
  /** False if a dropped item returns to its cell, and the order never changes. */
  readonly isDragItem: boolean;
  readonly delayLongPress: number;
  readonly maxScale: number;
  readonly minOpacity: number;
  readonly scaleDuration: number;
  readonly slideDuration: number;
  readonly scaleStatus: 'scale' | 'scaleX' | 'scaleY';
  /**
   * If set, the board fills its parent and scrolls by `step` at most once in `period` milliseconds while an item is
   * held near its edge.
   */
  readonly scrolling?: { readonly step: number; readonly period: number };
  readonly onPickUp: (slot: number) => void;
  readonly onMove?: (gesture: DragGesture, left: number, top: number, landing: number) => void;
  /** Called when the finger is lifted. */
  readonly onLetGo: (from: number, to: number) => void;
  /** Called when the dropped item has reached its cell. */
  readonly onSettled: (from: number, to: number) => void;
}
