import {
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { Easing } from 'react-native';
import { separateNumberWithCommas } from '#/utils/text/amounts';
import { CustomText, type CustomTextProps } from '../basics/CustomText';
import { isMotionReduced } from '../styles/motion';

export interface CounterBalanceHandle {
  /** Starts counting again. */
  start(): void;
}

export interface CounterBalanceProps extends Pick<CustomTextProps, 'style' | 'fontWeight'> {
  readonly start?: number;
  readonly end: number;
  /** In milliseconds. */
  readonly time?: number;
  readonly easing?: 'linear' | 'ease' | 'quad' | 'cubic' | 'sin' | 'circle' | 'exp';
  readonly onComplete?: () => void;
  readonly ref?: Ref<CounterBalanceHandle>;
}

/** An amount that counts up from `start` to `end`. */
export function CounterBalance({
  start = 0,
  end,
  time = 1000,
  easing = 'linear',
  onComplete,
  ref,
  ...text
}: CounterBalanceProps): ReactNode {
  const [value, setValue] = useState(start);
  const frame = useRef(0);
  const complete = useRef(onComplete);
  complete.current = onComplete;

  const count = useCallback(() => {
    cancelAnimationFrame(frame.current);
    const begun = performance.now();
    const step = () => {
      const progress = isMotionReduced() ? 1 : Math.min((performance.now() - begun) / time, 1);
      setValue(progress < 1 ? start + (end - start) * Easing[easing](progress) : end);
      if (progress < 1) frame.current = requestAnimationFrame(step);
      else complete.current?.();
    };
    step();
  }, [start, end, time, easing]);

  useEffect(() => {
    count();
    return () => cancelAnimationFrame(frame.current);
  }, [count]);
  useImperativeHandle(ref, () => ({ start: count }), [count]);

  return (
    <CustomText number {...text}>
      {separateNumberWithCommas(Math.round(value))}
    </CustomText>
  );
}
