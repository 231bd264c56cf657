/** The size of the pictures with the signatures that the bank has on file for the demo customers. */
export const SIGNATURE = { width: 340, height: 184 } as const;

const INK = '#1D2C63';

/** Draws each stroke twice, side by side, so that it looks written with a slanted nib. */
const write = (...strokes: readonly string[]): string =>
  [0, 1.6]
    .map(
      (shift) =>
        `<g transform="translate(${shift} ${-shift})" fill="none" stroke="${INK}" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round">${strokes.map((d) => `<path d="${d}"/>`).join('')}</g>`,
    )
    .join('');

const dot = (x: number, y: number): string => `M${x} ${y}l3 -2`;

/** The inside of an SVG picture, by the name of its file. */
export const signatures: Readonly<Record<string, () => string>> = {
  persian: () =>
    write(
      'M268 62C250 34 222 48 228 74C234 98 268 92 262 68C254 38 206 60 196 88C190 108 206 116 216 100C222 88 208 80 196 92C176 112 172 128 154 124C140 120 148 98 160 104C172 112 146 138 122 132C104 126 112 100 128 106C142 114 118 148 84 144C52 140 44 108 62 84',
      'M292 112C236 134 160 150 76 158C140 160 206 150 262 140',
      dot(176, 66),
      dot(190, 64),
      dot(108, 78),
      dot(240, 118),
    ),
  latin: () =>
    write(
      'M48 134C62 96 76 58 92 40C96 66 94 96 98 112C112 84 126 54 140 42C138 74 132 104 136 128C142 132 150 118 158 108C164 100 176 102 172 114C168 126 154 126 158 114C162 102 178 112 186 108C196 102 194 90 188 96C182 104 200 114 192 122C186 128 180 120 190 116C204 110 206 96 214 98C214 108 210 120 218 118C226 114 228 100 234 100C234 110 232 120 240 116C252 108 268 112 298 96',
      'M40 152C120 132 210 132 300 126C244 136 190 142 150 154',
      dot(214, 82),
    ),
  initials: () =>
    write(
      'M112 138C116 98 124 62 136 44C146 70 144 100 150 118C162 92 176 60 190 46C190 78 182 112 190 132C200 140 214 118 226 92C236 66 226 46 212 54C196 66 210 92 228 100C248 110 240 138 212 140C180 142 132 132 84 150',
      'M70 158C140 142 200 146 262 138',
    ),
};
