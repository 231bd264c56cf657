import { create } from 'qrcode';

interface Drawing {
  /** Number of dots on each side of the QR code. */
  readonly size: number;
  /**
   * SVG path of all dark dots of the QR code. With a single path, React renders one element instead of one for each
   * dot.
   */
  readonly path: string;
}

export function drawQrCode(text: string): Drawing {
  const { modules } = create(text, { errorCorrectionLevel: 'M' });
  const { size } = modules;
  let path = '';
  for (let row = 0; row < size; row++) {
    for (let column = 0; column < size; column++) {
      if (modules.get(row, column)) path += `M${column} ${row}h1v1h-1z`;
    }
  }
  return { size, path };
}
