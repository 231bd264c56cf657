import { System } from '#/app/System';

export const isDark = (): boolean => System.getInstance().themeConfig.displaySetting === 'DARK';

type Entries<P> = Readonly<Record<string, (palette: P) => unknown>>;

type Resolved<E> = {
  readonly [Name in keyof E]: E[Name] extends (palette: never) => infer Value ? Value : never;
};

/** Builds an object whose properties are computed from the palette of the current display each time they are read. */
export function readThrough<P, E extends Entries<P>>(
  palettes: { readonly light: P; readonly dark: P },
  entries: E,
): Resolved<E> {
  const table = {};
  for (const [name, resolve] of Object.entries(entries)) {
    Object.defineProperty(table, name, {
      enumerable: true,
      get: () => resolve(isDark() ? palettes.dark : palettes.light),
    });
  }
  return table as Resolved<E>;
}
