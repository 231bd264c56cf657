import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { loadingScene } from './loadingScene';
import { type Layer, type Scene, type Track } from './scene';

const SIDE = 100;
const MIDDLE = { x: SIDE / 2, y: SIDE / 2 };
/** Radius of the coloured star that the animations draw behind a white icon. */
const TILE = 28;
const BED = 46;

const scene = (duration: number, layers: readonly Layer[]): Scene => ({
  width: SIDE,
  height: SIDE,
  duration,
  layers,
});

const bed = (): Layer => ({ star: BED, color: CustomerColors.primaryTint, ...MIDDLE });

const APPEAR: Track = [
  [0, 0],
  [0.2, 0],
  [0.35, 1],
  [1, 1],
];

/** An animation in which a coloured star turns until it fits into its place, then its icon appears. */
const placed = (color: string, glyph: string): Scene =>
  scene(1500, [
    bed(),
    {
      star: TILE,
      color,
      ...MIDDLE,
      scale: [
        [0, 0.4],
        [0.25, 1.08],
        [0.35, 1],
        [1, 1],
      ],
      rotate: [
        [0, -45],
        [0.25, 0],
        [1, 0],
      ],
    },
    { glyph, size: 28, color: Colors.white, ...MIDDLE, opacity: APPEAR },
  ]);

/** An animation in which a coloured star with its icon slips out of its place. */
const slipped = (color: string, glyph: string): Scene => {
  const away = { moveX: slip(16), moveY: slip(-12) };
  return scene(1500, [
    bed(),
    { star: TILE, color: Colors.panelBackgroundColor, ...MIDDLE },
    { star: TILE, color, ...MIDDLE, ...away, rotate: slip(12) },
    { glyph, size: 26, color: Colors.white, ...MIDDLE, ...away },
  ]);
};

const slip = (distance: number): Track => [
  [0, 0],
  [0.1, 0],
  [0.3, distance * 1.15],
  [0.4, distance],
  [1, distance],
];

/** An animation in which a coloured star with an icon turns step by step, while something is loading or pending. */
const turning = (color: string, glyph: string): Scene =>
  scene(2400, [
    bed(),
    {
      star: TILE,
      color,
      ...MIDDLE,
      rotate: [
        [0, 0],
        [0.35, 45],
        [0.5, 45],
        [0.85, 90],
        [1, 90],
      ],
    },
    { glyph, size: 28, color: Colors.white, ...MIDDLE },
  ]);

/** An animation in which an icon grows and shrinks gently. */
const breathing = (glyph: string): Scene =>
  scene(2000, [
    bed(),
    {
      glyph,
      size: 44,
      color: CustomerColors.primaryShade,
      ...MIDDLE,
      scale: [
        [0, 1],
        [0.5, 1.1],
        [1, 1],
      ],
    },
  ]);

const swinging = (glyph: string): Scene =>
  scene(2400, [
    {
      glyph,
      size: 92,
      color: Colors.textDark,
      ...MIDDLE,
      rotate: [
        [0, 0],
        [0.08, 14],
        [0.2, -12],
        [0.32, 8],
        [0.42, -4],
        [0.5, 0],
        [1, 0],
      ],
    },
  ]);

const scanning = (): Scene =>
  scene(2000, [
    { glyph: Icons.faceID, size: 90, color: CustomerColors.primaryShade, ...MIDDLE },
    {
      bar: { width: 90, height: 3 },
      color: CustomerColors.primary,
      ...MIDDLE,
      moveY: [
        [0, -40],
        [0.5, 40],
        [1, -40],
      ],
    },
  ]);

const speaking = (): Scene =>
  scene(
    1200,
    [0.35, 0.7, 1, 0.7, 0.35].map((height, place) => ({
      bar: { width: 8, height: 60 },
      color: CustomerColors.primary,
      x: 18 + place * 16,
      y: MIDDLE.y,
      scale: [
        [0, height],
        [0.25 + place * 0.08, height * 0.4],
        [0.7, height * 0.9],
        [1, height],
      ],
    })),
  );

const notice = () => Colors.notificationAndDialog;

const scenes = {
  emptyTransaction: () =>
    scene(2400, [
      bed(),
      {
        star: TILE,
        color: Colors.panelBackgroundColor,
        ...MIDDLE,
        scale: [
          [0, 1],
          [0.5, 0.9],
          [1, 1],
        ],
      },
    ]),
  error: () => slipped(notice().error, Icons.generalMedium.close),
  faceScan: scanning,
  favorite: () => breathing(Icons.star_fill),
  giftCardLoading: () => turning(CustomerColors.primary, Icons.giftCard.giftCard),
  loading: loadingScene,
  newGiftCard: () => breathing(Icons.giftCard.giftCard),
  notificationBell: () => swinging(Icons.generalMediumV3.notification),
  otpAdd: () => breathing(Icons.generalMedium.plus),
  pending: () => turning(notice().warning, Icons.clock),
  pendingBlue: () => turning(notice().info, Icons.clock),
  signupUserMobile: () => breathing(Icons.mobile),
  success: () => placed(notice().success, Icons.tick),
  successV2: () => placed(CustomerColors.primary, Icons.tick),
  unsuccessful: () => slipped(notice().error, Icons.generalMedium.close),
  update: () => breathing(Icons.generalMediumV3.update),
  voiceMotion: speaking,
  warning: () => placed(notice().warning, Icons.alert),
} satisfies Record<string, () => Scene>;

type AnimationName = keyof typeof scenes;

const built: Partial<Record<AnimationName, Scene>> = {};

/** The app's animations by name. Each is built when it is first used. */
export const AnimationsLottie = Object.defineProperties(
  {},
  Object.fromEntries(
    Object.entries(scenes).map(([name, build]) => [
      name,
      { enumerable: true, get: () => (built[name as AnimationName] ??= build()) },
    ]),
  ),
) as Readonly<Record<AnimationName, Scene>>;
