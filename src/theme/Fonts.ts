export const Fonts = {
  MivoFontRegular: 'Vazir-Regular',
  MivoFontBold: 'Vazir-Bold',
  /** These two fonts draw every digit in its Persian form. */
  MivoFontRegularFarsiNumber: 'Vazir-Regular-FD',
  MivoFontBoldFarsiNumber: 'Vazir-Bold-FD',
  MivoIcons: 'Mivo-Icons',
  MivoMenuIcons: 'Mivo-Menu-Icons',
  /** The same icons with finer strokes, for 28 points and more. */
  MivoIconsLight: 'Mivo-Icons-Light',
  MivoMenuIconsLight: 'Mivo-Menu-Icons-Light',
} as const;
