import { type ReactNode } from 'react';
import { Path, Svg } from '#/platform/svg';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';

const AMBER = '#F39710';

export interface IllustrationProps {
  /** "empty" draws an empty place for a star, "error" a star beside its place, "success" a star in its place. */
  kind: 'empty' | 'error' | 'success';
  size?: number;
}

/** Small pictures for empty lists, errors and successes. */
export function Illustration({ kind, size = 50 }: IllustrationProps): ReactNode {
  const hole = Colors.panelBackgroundColor;
  return (
    <Svg width={size} height={size} viewBox="0 0 50 50" aria-hidden>
      {kind === 'empty' && (
        <>
          <Path d={star(25, 25, 24)} fill={CustomerColors.primaryTint} />
          <Path
            d={star(25, 25, 14)}
            fill={hole}
            stroke={CustomerColors.primary}
            strokeWidth={1.5}
            strokeDasharray="3 3"
          />
        </>
      )}
      {kind === 'error' && (
        <>
          <Path d={star(22, 28, 21)} fill={CustomerColors.primaryTint} />
          <Path d={star(22, 28, 12)} fill={hole} />
          <Path d={star(36, 14, 12.5, 11.5)} fill={AMBER} />
        </>
      )}
      {kind === 'success' && (
        <>
          <Path d={star(25, 25, 24)} fill={CustomerColors.primaryTint} />
          <Path d={star(25, 25, 14)} fill={CustomerColors.primary} />
          <Path
            d="M19.5 25.5 L23.5 29.5 L31 21.5"
            fill="none"
            stroke={Colors.white}
            strokeWidth={2.5}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </>
      )}
    </Svg>
  );
}

/** SVG path of an eight-point star. `radius` reaches to its points, `turn` is in degrees. */
function star(x: number, y: number, radius: number, turn = 0): string {
  const inner = (radius * Math.cos(Math.PI / 4)) / Math.cos(Math.PI / 8);
  const points = Array.from({ length: 16 }, (_, at) => {
    const angle = (turn * Math.PI) / 180 + (at * Math.PI) / 8;
    const reach = at % 2 ? inner : radius;
    return `${(x + reach * Math.cos(angle)).toFixed(2)} ${(y + reach * Math.sin(angle)).toFixed(2)}`;
  });
  return `M${points.join('L')}Z`;
}
