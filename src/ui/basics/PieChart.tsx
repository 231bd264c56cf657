import { type ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import { Path, Svg } from '#/platform/svg';
import { Colors } from '#/theme/Colors';

export interface PieChartProps {
  readonly series: readonly number[];
  /** The colours, one for each number in `series`. */
  readonly sliceColor: readonly string[];
  /** Outer diameter in points. */
  readonly radius: number;
  /** Radius of the hole as a share of the outer radius. 0 gives a thin ring, never a full disc. */
  readonly coverRadius?: number;
  /** The colour behind the ring, which shows between the slices. */
  readonly ground?: string;
  readonly style?: StyleProp<ViewStyle>;
}

const WHOLE = 360;
const THIN = 0.85;

/** Where the slices begin and end, in whole degrees clockwise from the top. */
export function sliceBoundaries(series: readonly number[]): number[] {
  const total = series.reduce((sum, value) => sum + value, 0);
  const boundaries = [0];
  for (const value of series.slice(0, -1)) {
    boundaries.push((boundaries.at(-1) ?? 0) + (total ? Math.round((WHOLE * value) / total) : 0));
  }
  return [...boundaries, WHOLE];
}

/** A ring of coloured slices. */
export function PieChart({
  series,
  sliceColor,
  radius,
  coverRadius = 0.6,
  ground = Colors.panelBackgroundColor,
  style,
}: PieChartProps): ReactNode {
  const boundaries = sliceBoundaries(series);
  const outer = radius / 2;
  return (
    <Svg width={radius} height={radius} viewBox={`0 0 ${radius} ${radius}`} aria-hidden style={style}>
      {series.map((_, index) => {
        const [start = 0, end = WHOLE] = boundaries.slice(index, index + 2);
        if (start >= end) return null;
        const isWhole = end - start === WHOLE;
        return (
          <Path
            key={index}
            d={slice(outer, outer * (coverRadius || THIN), start, end)}
            fill={sliceColor[index]}
            fillRule="evenodd"
            stroke={isWhole ? undefined : ground}
          />
        );
      })}
    </Svg>
  );
}

function slice(outer: number, inner: number, start: number, end: number): string {
  const point = (reach: number, degrees: number) => {
    const angle = ((degrees - 90) * Math.PI) / 180;
    return `${(outer + reach * Math.cos(angle)).toFixed(2)} ${(outer + reach * Math.sin(angle)).toFixed(2)}`;
  };
  const arc = (reach: number, to: number, sweep: 0 | 1, isLarge = false) =>
    `A${reach} ${reach} 0 ${isLarge ? 1 : 0} ${sweep} ${point(reach, to)}`;
  if (end - start === WHOLE) {
    const circle = (reach: number) => `M${point(reach, 0)}${arc(reach, 180, 1)}${arc(reach, 360, 1)}Z`;
    return circle(outer) + circle(inner);
  }
  const isLarge = end - start > 180;
  return (
    `M${point(outer, start)}${arc(outer, end, 1, isLarge)}` +
    `L${point(inner, end)}${arc(inner, start, 0, isLarge)}Z`
  );
}
