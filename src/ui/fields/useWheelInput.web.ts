import { type RefObject, useLayoutEffect, useRef } from 'react';
import { type ScrollView, type View } from 'react-native';
import { swallowClick } from '#/platform/swallowClick.web';
import { type WheelInput } from './useWheelInput';

export type { WheelInput };

const STEPS: Readonly<Record<string, number | undefined>> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -5,
  PageDown: 5,
  Home: -Infinity,
  End: Infinity,
};

/** From here on a press of the mouse is a drag. */
const SLOP = 4;

/** Lets a mouse drag the wheel and keys turn it; fingers and the mouse's own wheel scroll it anyway. */
export function useWheelInput(
  frame: RefObject<View | null>,
  wheel: RefObject<ScrollView | null>,
  input: WheelInput,
): void {
  const latest = useRef(input);
  latest.current = input;

  useLayoutEffect(() => {
    const element = frame.current as unknown as HTMLElement;
    const scroller = wheel.current?.getScrollableNode() as HTMLElement;
    scroller.scrollTop = latest.current.offset;
    // The page behind must not move when the wheel has reached its end.
    scroller.style.overscrollBehavior = 'contain';
    let grip: number | undefined;
    let isDragged = false;

    const hold = () => latest.current.hold();
    const release = () => latest.current.release();
    const press = (event: KeyboardEvent) => {
      const step = STEPS[event.key];
      if (step === undefined) return;
      event.preventDefault();
      latest.current.turnBy(step);
    };
    const grasp = (event: PointerEvent) => {
      if (event.pointerType !== 'mouse' || event.button !== 0) return;
      grip = event.clientY + scroller.scrollTop;
      hold();
    };
    const drag = (event: PointerEvent) => {
      if (grip === undefined) return;
      const offset = grip - event.clientY;
      isDragged ||= Math.abs(offset - scroller.scrollTop) > SLOP;
      if (isDragged) scroller.scrollTop = offset;
    };
    const letGo = () => {
      if (grip === undefined) return;
      if (isDragged) swallowClick();
      grip = undefined;
      isDragged = false;
      release();
    };

    element.addEventListener('keydown', press);
    element.addEventListener('pointerdown', grasp);
    element.addEventListener('touchstart', hold, { passive: true });
    element.addEventListener('touchend', release);
    element.addEventListener('touchcancel', release);
    window.addEventListener('pointermove', drag);
    window.addEventListener('pointerup', letGo);
    return () => {
      // The other listeners go with their element.
      window.removeEventListener('pointermove', drag);
      window.removeEventListener('pointerup', letGo);
    };
  }, [frame, wheel]);
}
