import { type ReactNode, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  makeMutable,
  measure,
  scrollTo,
  type SharedValue,
  useAnimatedRef,
  useAnimatedStyle,
  useFrameCallback,
  useScrollOffset,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { DragBoardProps } from './DragBoardProps';
import { cellOf, follow, type Grid, heightOf, moveItem, pullAtEdge, slotAt, slotBeside } from './grid';

/**
 * An item's position, measured from the grid's top corner at the start edge, and how far the item is lifted, from 0 to
 * 1.
 */
interface Place {
  readonly x: SharedValue<number>;
  readonly y: SharedValue<number>;
  readonly lift: SharedValue<number>;
}
type Places = Readonly<Record<string, Place>>;

const NOBODY = { key: '', from: -1, to: -1, isReady: false, scroll: 0 };
const STILL = { x: 0, y: 0, dx: 0, dy: 0, screenX: 0, screenY: 0 };

/** A grid whose items can be dragged. During a drag all work is done on the UI thread. */
export function DragBoard(props: DragBoardProps): ReactNode {
  const { grid, keys, isRtl, scrolling, onPickUp, onMove, onLetGo, onSettled } = props;
  const { sortable, fixedItems, isDragFreely, isDragItem } = props;
  const { delayLongPress, scaleDuration, slideDuration } = props;
  const isScrolling = scrolling !== undefined;

  const places = usePlaces(keys, grid);
  const order = useSharedValue<readonly string[]>(keys);
  const held = useSharedValue(NOBODY);
  const finger = useSharedValue(STILL);
  const viewport = useAnimatedRef<Animated.ScrollView>();
  const scroll = useScrollOffset(isScrolling ? viewport : null);

  const drawnGrid = useRef(grid);
  useLayoutEffect(() => {
    const known = order.get();
    const isKnown = known.length === keys.length && known.every((key, slot) => key === keys[slot]);
    const isSameGrid = drawnGrid.current === grid;
    drawnGrid.current = grid;
    // After a drop the items are already in the cells of the new order, so don't place them again: the next drag may
    // have started.
    if (isKnown && isSameGrid) return;
    held.set(NOBODY);
    order.set(keys);
    keys.forEach((key, slot) => {
      const { x, y } = cellOf(slot, grid);
      places[key]?.x.set(x);
      places[key]?.y.set(y);
      places[key]?.lift.set(0);
    });
  }, [grid, held, keys, order, places]);

  const moveHeld = useCallback(() => {
    'worklet';
    const { key, from, to, isReady, scroll: start } = held.get();
    const place = places[key];
    if (!place) return;
    const { dx, dy, screenX, screenY } = finger.get();
    const moved = { x: isRtl ? -dx : dx, y: dy + scroll.get() - start };
    const { at, landing } = follow(from, moved, isDragFreely, grid);
    place.x.set(at.x);
    place.y.set(at.y);
    if (!isReady) return;
    if (onMove) scheduleOnRN(onMove, { moveX: screenX, moveY: screenY, dx, dy }, at.x, at.y, landing);
    if (landing === to || !isDragItem || fixedItems.includes(landing)) return;
    held.set({ ...held.get(), to: landing });
    const slide = { duration: slideDuration, easing: Easing.out(Easing.quad) };
    order.get().forEach((other, slot) => {
      const next = slotBeside(slot, from, landing);
      if (slot === from || next === slotBeside(slot, from, to)) return;
      const cell = cellOf(next, grid);
      places[other]?.x.set(withTiming(cell.x, slide));
      places[other]?.y.set(withTiming(cell.y, slide));
    });
  }, [
    fixedItems,
    finger,
    grid,
    held,
    isDragFreely,
    isDragItem,
    isRtl,
    onMove,
    order,
    places,
    scroll,
    slideDuration,
  ]);

  const lastStep = useSharedValue(0);
  const scrollAtEdge = useCallback(
    ({ timestamp }: { readonly timestamp: number }) => {
      'worklet';
      if (!scrolling || timestamp - lastStep.get() < scrolling.period) return;
      const height = measure(viewport)?.height ?? 0;
      const pull = height > 0 ? pullAtEdge(finger.get().y, height) : 0;
      if (pull === 0) return;
      lastStep.set(timestamp);
      const most = Math.max(0, heightOf(grid) - height);
      scrollTo(viewport, 0, Math.max(0, Math.min(scroll.get() + pull * scrolling.step, most)), false);
      moveHeld();
    },
    [finger, grid, lastStep, moveHeld, scroll, scrolling, viewport],
  );
  const edgeScrolling = useFrameCallback(scrollAtEdge, false);

  const pickUp = useCallback(
    (slot: number) => {
      edgeScrolling.setActive(isScrolling);
      onPickUp(slot);
    },
    [edgeScrolling, isScrolling, onPickUp],
  );
  const letGo = useCallback(
    (from: number, to: number) => {
      edgeScrolling.setActive(false);
      onLetGo(from, to);
    },
    [edgeScrolling, onLetGo],
  );

  const drag = useMemo(() => {
    const slotUnder = (x: number, y: number): number => {
      'worklet';
      const slot = slotAt({ x: isRtl ? grid.width - x : x, y: y + scroll.get() }, grid);
      return fixedItems.includes(slot) ? -1 : slot;
    };
    const timing = { duration: scaleDuration };
    return Gesture.Pan()
      .withTestId('drag')
      .enabled(sortable)
      .activateAfterLongPress(delayLongPress)
      .onTouchesDown((event, manager) => {
        const touch = event.allTouches[0];
        if (!touch || slotUnder(touch.x, touch.y) < 0) manager.fail();
      })
      .onStart(({ x, y }) => {
        const slot = slotUnder(x, y);
        const key = order.get()[slot];
        if (key === undefined) return;
        finger.set({ ...STILL, x, y });
        held.set({ key, from: slot, to: slot, isReady: false, scroll: scroll.get() });
        places[key]?.lift.set(
          withTiming(1, timing, (finished) => {
            if (finished && held.get().key === key) held.set({ ...held.get(), isReady: true });
          }),
        );
        scheduleOnRN(pickUp, slot);
      })
      .onUpdate(({ x, y, translationX, translationY, absoluteX, absoluteY }) => {
        finger.set({ x, y, dx: translationX, dy: translationY, screenX: absoluteX, screenY: absoluteY });
        moveHeld();
      })
      .onFinalize(() => {
        const { key, from, to } = held.get();
        const place = places[key];
        if (!place) return;
        held.set(NOBODY);
        order.set(moveItem(order.get(), from, to));
        scheduleOnRN(letGo, from, to);
        const cell = cellOf(to, grid);
        place.x.set(withTiming(cell.x, timing));
        place.y.set(withTiming(cell.y, timing));
        place.lift.set(withTiming(0, timing, () => scheduleOnRN(onSettled, from, to)));
      });
  }, [
    delayLongPress,
    finger,
    fixedItems,
    grid,
    held,
    isRtl,
    letGo,
    moveHeld,
    onSettled,
    order,
    pickUp,
    places,
    scaleDuration,
    scroll,
    sortable,
  ]);

  const board = (
    <View style={{ width: grid.width, height: heightOf(grid) }}>
      {keys.map((key, slot) => {
        const place = places[key];
        return (
          place && (
            <DragItem key={key} place={place} board={props}>
              {props.renderItem(slot)}
            </DragItem>
          )
        );
      })}
    </View>
  );
  return (
    <GestureDetector gesture={drag}>
      {isScrolling ? (
        <View style={styles.fill}>
          <Animated.ScrollView ref={viewport} showsVerticalScrollIndicator={false}>
            {board}
          </Animated.ScrollView>
        </View>
      ) : (
        board
      )}
    </GestureDetector>
  );
}

/** The animated position of each item, kept as long as the item is in the list. */
function usePlaces(keys: readonly string[], grid: Grid): Places {
  const latest = useRef<Places>({});
  const firstGrid = useRef(grid);
  firstGrid.current = grid;
  return useMemo(() => {
    latest.current = Object.fromEntries(
      keys.map((key, slot) => {
        const { x, y } = cellOf(slot, firstGrid.current);
        const fresh = () => ({ x: makeMutable(x), y: makeMutable(y), lift: makeMutable(0) });
        return [key, latest.current[key] ?? fresh()];
      }),
    );
    return latest.current;
  }, [keys]);
}

interface DragItemProps {
  readonly place: Place;
  readonly board: DragBoardProps;
  readonly children: ReactNode;
}

function DragItem({ place: { x, y, lift }, board, children }: DragItemProps): ReactNode {
  const { isRtl, maxScale, minOpacity, scaleStatus, itemStyle } = board;
  const style = useAnimatedStyle(() => {
    const scale = 1 + lift.get() * (maxScale - 1);
    return {
      zIndex: lift.get() > 0 ? 99 : 8,
      opacity: 1 - lift.get() * (1 - minOpacity),
      transform: [
        { translateX: isRtl ? -x.get() : x.get() },
        { translateY: y.get() },
        { scaleX: scaleStatus === 'scaleY' ? 1 : scale },
        { scaleY: scaleStatus === 'scaleX' ? 1 : scale },
      ],
    };
  });
  return <Animated.View style={[styles.item, itemStyle, style]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  item: { position: 'absolute', start: 0, top: 0 },
});
