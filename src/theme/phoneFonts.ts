const VAZIR = './node_modules/vazir-font/dist';

/** Font files that a phone build carries; both systems find each face under the name of its file. */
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
