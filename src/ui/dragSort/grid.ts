/**
 * A grid of equally large cells, numbered from 0 along each row. Horizontal distances are measured from the start edge,
 * which is the right one in Persian.
 */
export interface Grid {
  readonly count: number;
  readonly columns: number;
  readonly itemWidth: number;
  readonly itemHeight: number;
  readonly width: number;
}

export interface Point {
  readonly x: number;
  readonly y: number;
}

export const heightOf = ({ count, columns, itemHeight }: Grid): number => {
  'worklet';
  return Math.ceil(count / columns) * itemHeight;
};

export const cellOf = (slot: number, { columns, itemWidth, itemHeight }: Grid): Point => {
  'worklet';
  return {
    x: Math.floor((slot % columns) * itemWidth + 0.5),
    y: Math.floor(Math.floor(slot / columns) * itemHeight + 0.5),
  };
};

/** The cell at a point, or -1 if there is none. */
export const slotAt = ({ x, y }: Point, { count, columns, itemWidth, itemHeight }: Grid): number => {
  'worklet';
  const column = Math.floor(x / itemWidth);
  const slot = Math.floor(y / itemHeight) * columns + column;
  return column >= 0 && column < columns && slot >= 0 && slot < count ? slot : -1;
};

/** Where the item of cell `slot` is after it was dragged by `moved`, and the cell into which it would be dropped. */
export const follow = (
  slot: number,
  moved: Point,
  isFree: boolean,
  grid: Grid,
): { readonly at: Point; readonly landing: number } => {
  'worklet';
  const { count, columns, itemWidth, itemHeight, width } = grid;
  const origin = cellOf(slot, grid);
  const within = (value: number, most: number) => (isFree ? value : Math.max(0, Math.min(value, most)));
  const at = {
    x: within(origin.x + moved.x, width - itemWidth),
    y: within(origin.y + moved.y, heightOf(grid) - itemHeight),
  };
  const round = (value: number) => Math.sign(value) * Math.floor(Math.abs(value) + 0.5);
  const shift = round((at.x - origin.x) / itemWidth) + round((at.y - origin.y) / itemHeight) * columns;
  return { at, landing: Math.max(0, Math.min(slot + shift, count - 1)) };
};

/** The cell to which the item in `slot` moves while another item, dragged from `from`, is held over `to`. */
export const slotBeside = (slot: number, from: number, to: number): number => {
  'worklet';
  if (slot > from && slot <= to) return slot - 1;
  if (slot < from && slot >= to) return slot + 1;
  return slot;
};

export const moveItem = <T>(list: readonly T[], from: number, to: number): T[] => {
  'worklet';
  const moved = [...list];
  moved.splice(to, 0, ...moved.splice(from, 1));
  return moved;
};

/** While a row is dragged, the list scrolls if the finger is within this distance of the list's edge, in points. */
const EDGE = 80;

/**
 * How fast a list of this height scrolls while the finger is at `y`: 0 not at all, negative upwards, positive
 * downwards. 1 is the speed at the edge, 3 the most outside of it.
 */
export const pullAtEdge = (y: number, height: number): number => {
  'worklet';
  const zone = Math.min(EDGE, height / 4);
  const depth = y < zone ? y - zone : Math.max(0, y - (height - zone));
  return Math.max(-3, Math.min(depth / zone, 3));
};
