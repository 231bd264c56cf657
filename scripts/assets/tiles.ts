/** The star-and-cross tiling: eight-point stars, `PITCH` apart, with crosses between them. */
const PITCH = 65;

type Point = readonly [number, number];

const outline = (points: readonly Point[]): string =>
  `M${points.map(([x, y]) => `${+x.toFixed(1)} ${+y.toFixed(1)}`).join('L')}Z`;

const inner = (radius: number): number => (radius * Math.cos(Math.PI / 4)) / Math.cos(Math.PI / 8);

/** Two squares turned by 45 degrees; `turn` in degrees. */
export function star(x: number, y: number, radius: number, turn = 0): string {
  return outline(
    Array.from({ length: 16 }, (_, i): Point => {
      const angle = (turn * Math.PI) / 180 + (i * Math.PI) / 8;
      const reach = i % 2 ? inner(radius) : radius;
      return [x + reach * Math.cos(angle), y + reach * Math.sin(angle)];
    }),
  );
}

/** The cross that four stars leave free between them. With a `size` below 1 there is a gap around it. */
function cross(x: number, y: number, radius: number, size: number): string {
  const corners = [
    [1, -1, 180],
    [1, 1, 270],
    [-1, 1, 360],
    [-1, -1, 90],
  ] as const;
  return outline(
    corners.flatMap(([right, down, start]) =>
      [0, 1, 2, 3].map((k): Point => {
        const angle = ((start - 22.5 * k) * Math.PI) / 180;
        const reach = k % 2 ? inner(radius) : radius;
        return [
          x + size * (right * radius + reach * Math.cos(angle)),
          y + size * (down * radius + reach * Math.sin(angle)),
        ];
      }),
    ),
  );
}

interface Tiling {
  /**
   * One text for each row of tiles, in turn a row of stars and a row of crosses. Each character names the colour of a
   * tile; "." leaves the tile out.
   */
  readonly rows: readonly string[];
  readonly colours: Readonly<Record<string, string>>;
  /** Middle of the first star. */
  readonly from?: Point;
  readonly pitch?: number;
  /** Colour of the joints; without one the tiles stand a little apart. */
  readonly joints?: string;
}

export function tiling({ rows, colours, from = [0, 0], pitch = PITCH, joints }: Tiling): string {
  const radius = pitch / 2;
  const byColour = new Map<string, string>();
  rows.forEach((row, j) => {
    [...row].forEach((name, i) => {
      if (name === '.') return;
      const colour = colours[name];
      if (!colour) throw new Error(`The tiling has no colour "${name}".`);
      const x = from[0] + i * pitch + (j % 2) * radius;
      const y = from[1] + j * radius;
      const tile =
        j % 2 ? cross(x, y, radius, joints ? 1 : 0.94) : star(x, y, joints ? radius : radius - 1.7);
      byColour.set(colour, (byColour.get(colour) ?? '') + tile);
    });
  });
  const tiles = [...byColour].map(([colour, d]) => `<path d="${d}" ${paint(colour)}/>`).join('');
  return joints ? `<g stroke="${joints}" stroke-width="2.5" stroke-linejoin="round">${tiles}</g>` : tiles;
}

/** Reads a colour such as "#RRGGBB", or "white 0.5" with an opacity. */
const paint = (colour: string): string => {
  const [name, opacity] = colour.split(' ');
  return opacity ? `fill="${name}" fill-opacity="${opacity}"` : `fill="${name}"`;
};
