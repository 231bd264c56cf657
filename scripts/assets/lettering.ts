import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import svgpath from 'svgpath';

export interface Lettering {
  readonly outline: string;
  /** From the start of this text to where the next one would begin. */
  readonly width: number;
  /** The box that the drawn letters cover. */
  readonly box: {
    readonly left: number;
    readonly top: number;
    readonly right: number;
    readonly bottom: number;
  };
}

export type Letter = (text: string, size: number, bold?: boolean) => Lettering;

/** Writes Persian and Latin texts as outlines, so that a picture needs no font. The text starts at 0 on its base line. */
export async function loadLettering(): Promise<Letter> {
  const { Blob, Buffer, Direction, Face, Font, shape } = await import('harfbuzzjs');
  const [regular, bold] = ['Vazir-Regular', 'Vazir-Bold'].map((name) => {
    const file = join(__dirname, '..', '..', 'node_modules', 'vazir-font', 'dist', `${name}.ttf`);
    const face = new Face(new Blob(readFileSync(file)));
    return { font: new Font(face), unitsPerEm: face.upem };
  }) as [FaceInUse, FaceInUse];
  interface FaceInUse {
    font: InstanceType<typeof Font>;
    unitsPerEm: number;
  }

  return (text, size, isBold = true) => {
    const { font, unitsPerEm } = isBold ? bold : regular;
    const buffer = new Buffer();
    buffer.addText(text);
    buffer.guessSegmentProperties();
    if (/^[\d۰-۹ ]+$/.test(text)) buffer.setDirection(Direction.LTR);
    shape(font, buffer);
    const scale = size / unitsPerEm;
    let pen = 0;
    let outline = '';
    for (const glyph of buffer.getGlyphInfosAndPositions()) {
      outline += svgpath(font.glyphToPath(glyph.codepoint))
        .translate(pen + (glyph.xOffset ?? 0), glyph.yOffset ?? 0)
        .scale(scale, -scale)
        .round(2)
        .toString();
      pen += glyph.xAdvance ?? 0;
    }
    return { outline, width: pen * scale, box: boxOf(outline) };
  };
}

function boxOf(outline: string): Lettering['box'] {
  const xs: number[] = [];
  const ys: number[] = [];
  svgpath(outline)
    .abs()
    .iterate((segment, _index, x, y) => {
      const [command, ...numbers] = segment as [string, ...number[]];
      if (command === 'H') numbers.push(y);
      if (command === 'V') numbers.unshift(x);
      numbers.forEach((value, i) => (i % 2 ? ys : xs).push(value));
    });
  return { left: Math.min(...xs), top: Math.min(...ys), right: Math.max(...xs), bottom: Math.max(...ys) };
}
