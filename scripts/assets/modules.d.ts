declare module 'subset-font' {
  export default function subsetFont(
    font: Buffer,
    text: string,
    options: { targetFormat: 'woff2'; preserveNameIds?: number[] },
  ): Promise<Buffer>;
}

declare module 'svg2ttf' {
  export default function svg2ttf(
    svgFont: string,
    options: { ts: number; version: string; copyright: string },
  ): { buffer: Uint8Array };
}
