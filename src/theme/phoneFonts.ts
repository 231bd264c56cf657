const VAZIR = './node_modules/vazir-font/dist';

/** Font files that are built into the phone apps. Android and iOS find each font by its file name. */
export const phoneFonts = [
  `${VAZIR}/Vazir-Regular.ttf`,
  `${VAZIR}/Vazir-Bold.ttf`,
  `${VAZIR}/Farsi-Digits/Vazir-Regular-FD.ttf`,
  `${VAZIR}/Farsi-Digits/Vazir-Bold-FD.ttf`,
  './src/theme/fonts/Mivo-Icons.ttf',
  './src/theme/fonts/Mivo-Icons-Light.ttf',
  './src/theme/fonts/Mivo-Menu-Icons.ttf',
  './src/theme/fonts/Mivo-Menu-Icons-Light.ttf',
];
