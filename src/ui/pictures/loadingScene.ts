import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { type Scene } from './scene';

const DIM = 0.25;

/** The loading animation: three stars that light up in reading order. */
export const loadingScene = (isLight = false): Scene => ({
  width: 50,
  height: 20,
  duration: 900,
  layers: [0, 1, 2].map((place) => {
    const start = place / 3;
    return {
      star: 7,
      color: isLight ? Colors.white : CustomerColors.primary,
      x: 9 + place * 16,
      y: 10,
      opacity: [
        [0, place === 0 ? DIM : 0.55 - place * 0.15],
        ...(place === 0 ? [] : ([[start, DIM]] as const)),
        [start + 0.17, 1],
        [1, place === 0 ? DIM : 0.55 - place * 0.15],
      ],
    };
  }),
});
