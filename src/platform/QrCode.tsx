import { useMemo } from 'react';
import { drawQrCode } from './drawQrCode';
import { Path, Rect, Svg } from './svg';

interface QrCodeProps {
  readonly text: string;
  readonly colour: string;
  /** Side of one dot of the QR code, in points. `padding` is the free space around the QR code, also in points. */
  readonly dot: number;
  readonly padding: number;
}

export function QrCode({ text, colour, dot, padding }: QrCodeProps) {
  const { size, path } = useMemo(() => drawQrCode(text), [text]);
  const free = padding / dot;
  const side = size * dot + 2 * padding;
  return (
    <Svg width={side} height={side} viewBox={`${-free} ${-free} ${size + 2 * free} ${size + 2 * free}`}>
      <Rect x={-free} y={-free} width={size + 2 * free} height={size + 2 * free} fill="#ffffff" />
      <Path d={path} fill={colour} />
    </Svg>
  );
}
