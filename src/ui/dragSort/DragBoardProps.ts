import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Grid } from './grid';

/** Finger position on the screen and its movement since the touch began, as they are, never mirrored. */
export interface DragGesture {
  readonly moveX: number;
  readonly moveY: number;
  readonly dx: number;
  readonly dy: number;
}

export interface DragBoardProps {
  readonly grid: Grid;
  /** Identities of the items in slot order. */
  readonly keys: readonly string[];
  readonly itemStyle: StyleProp<ViewStyle>;
  readonly renderItem: (slot: number) => ReactNode;
  readonly isRtl: boolean;
  readonly sortable: boolean;
  readonly fixedItems: readonly number[];
  readonly isDragFreely: boolean;
  /** False: the item is only carried around. */
  readonly isDragItem: boolean;
  readonly delayLongPress: number;
  readonly maxScale: number;
  readonly minOpacity: number;
  readonly scaleDuration: number;
  readonly slideDuration: number;
  readonly scaleStatus: 'scale' | 'scaleX' | 'scaleY';
  /** Given: the board fills its place and scrolls, by this step at most once in this many milliseconds. */
  readonly scrolling?: { readonly step: number; readonly period: number };
  readonly onPickUp: (slot: number) => void;
  readonly onMove?: (gesture: DragGesture, left: number, top: number, landing: number) => void;
  /** The finger has left. */
  readonly onLetGo: (from: number, to: number) => void;
  /** The item lies in its cell. */
  readonly onSettled: (from: number, to: number) => void;
}
