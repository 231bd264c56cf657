interface Hue {
  readonly main: string;
  readonly shade: string;
  readonly light: string;
  readonly tint: string;
}

export interface Palette {
  readonly blue: Hue;
  readonly green: Hue;
  readonly orange: Hue;
  readonly red: Hue;
  readonly neutral: Readonly<
    Record<
      'black' | 'gray10' | 'gray20' | 'gray30' | 'gray40' | 'gray50' | 'gray60' | 'gray70' | 'white',
      string
    >
  >;
}

/** In the dark palette the greys go from light to dark, and `shade` is brighter than `main`. */
export const ColorPalette: { readonly light: Palette; readonly dark: Palette } = {
  light: {
    blue: { main: '#007AFF', shade: '#0055B3', light: '#C3DDFD', tint: '#F0FBFE' },
    green: { main: '#34C759', shade: '#248B3E', light: '#BCF0DA', tint: '#E5FBF4' },
    orange: { main: '#FF9500', shade: '#B36800', light: '#FFE8D6', tint: '#FAF1EB' },
    red: { main: '#FF3B30', shade: '#B32922', light: '#FBD5D5', tint: '#FAEDED' },
    neutral: {
      black: '#000000',
      gray10: '#1C1C1E',
      gray20: '#8E8E93',
      gray30: '#AEAEB2',
      gray40: '#C7C7CC',
      gray50: '#D1D1D6',
      gray60: '#F5F5F5',
      gray70: '#FDFDFD',
      white: '#FFFFFF',
    },
  },
  dark: {
    blue: { main: '#075CB3', shade: '#0A84FF', light: '#0A2D47', tint: '#121B23' },
    green: { main: '#239735', shade: '#32D74B', light: '#0D2B11', tint: '#0E1C10' },
    orange: { main: '#B36F07', shade: '#FF9F0A', light: '#3A2508', tint: '#231B12' },
    red: { main: '#B33029', shade: '#FF453A', light: '#381210', tint: '#240A08' },
    neutral: {
      black: '#000000',
      gray10: '#EEEEEE',
      gray20: '#8E8E93',
      gray30: '#636366',
      gray40: '#48484A',
      gray50: '#3A3A3C',
      gray60: '#333333',
      gray70: '#222222',
      white: '#FFFFFF',
    },
  },
};
