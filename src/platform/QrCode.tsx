import { create } from 'qrcode';
import { useMemo } from 'react';
import { Path, Rect, Svg } from './svg';

interface QrCodeProps {
  readonly text: string;
  readonly colour: string;
  /** Side of one dot, and the free space around the code, in points. */
  readonly dot: number;
  readonly padding: number;
}

/** All dark dots as one path, so that a large code stays one node. */
function drawDots(size: number, isDark: (row: number, column: number) => boolean): string {
  let path = '';
  for (let row = 0; row < size; row++) {
    for (let column = 0; column < size; column++) {
      if (isDark(row, column)) path += `M${column} ${row}h1v1h-1z`;
    }
  }
  return path;
}

export function QrCode({ text, colour, dot, padding }: QrCodeProps) {
  const { size, path } = useMemo(() => {
    const { modules } = create(text, { errorCorrectionLevel: 'M' });
    return {
      size: modules.size,
      path: drawDots(modules.size, (row, column) => Boolean(modules.get(row, column))),
    };
  }, [text]);
  const free = padding / dot;
  const side = size * dot + 2 * padding;
  return (
    <Svg width={side} height={side} viewBox={`${-free} ${-free} ${size + 2 * free} ${size + 2 * free}`}>
      <Rect x={-free} y={-free} width={size + 2 * free} height={size + 2 * free} fill="#ffffff" />
      <Path d={path} fill={colour} />
    </Svg>
  );
}
