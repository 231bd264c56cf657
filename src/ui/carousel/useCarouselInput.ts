import { type RefObject } from 'react';
import { type ScrollView, type View } from 'react-native';

export interface CarouselInput {
  readonly isRtl: boolean;
  /** The page in the middle. */
  readonly index: number;
  readonly hold: () => void;
  readonly release: () => void;
  readonly turnBy: (pages: number) => void;
}

/** Phones have all of it built in: what browsers need is in this file's twin. */
export function useCarouselInput(
  _frame: RefObject<View | null>,
  _pager: RefObject<ScrollView | null>,
  _input: CarouselInput,
): void {}
