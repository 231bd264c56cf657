export const Fonts = {
  MivoFontRegular: 'Vazir-Regular',
  MivoFontBold: 'Vazir-Bold',
  /** These two fonts show all digits in their Persian form. */
  MivoFontRegularFarsiNumber: 'Vazir-Regular-FD',
  MivoFontBoldFarsiNumber: 'Vazir-Bold-FD',
  MivoIcons: 'Mivo-Icons',
  MivoMenuIcons: 'Mivo-Menu-Icons',
  /** The icons of the two fonts above with thinner strokes, for sizes from 28 points. */
  MivoIconsLight: 'Mivo-Icons-Light',
  MivoMenuIconsLight: 'Mivo-Menu-Icons-Light',
} as const;
