const { existsSync, readdirSync, readFileSync, realpathSync } = require('node:fs');
const { join, relative } = require('node:path');
const typescript = require('tsx/cjs/api');
const { getDefaultConfig } = require('expo/metro-config');

const { readEditionName } = typescript.require('./editions/buildEnvironment.ts', __filename);
const { readEdition } = typescript.require('./editions/readEditions.ts', __filename);

const config = getDefaultConfig(__dirname);
// Persian letters as they are take a third of the bytes of their escapes.
config.transformer.minifierConfig.output = { ...config.transformer.minifierConfig.output, ascii_only: false };

config.transformer.asyncRequireModulePath = require.resolve('./src/platform/importLater.js');

config.transformer.assetPlugins = [require.resolve('./modules/bank-phone/pictureSizes.js')];

config.transformerPath = require.resolve('./phoneTransformer.js');
// What was transformed before the file changed is of no use.
config.cacheVersion = readFileSync(config.transformerPath, 'utf8');

const modules = realpathSync(join(__dirname, 'node_modules'));

/**
 * Files and folders of a library's folder, by how their names begin. The build fails when one has gone or moved:
 * otherwise it would be back in the app without a word.
 */
function find(folder, ...names) {
  const present = readdirSync(join(modules, folder));
  return names.map((name) => {
    if (present.some((file) => file.startsWith(name))) return join(modules, folder, name);
    throw new Error(`metro.config.js replaces "${name}" of ${folder}, which is there no longer.`);
  });
}

const GESTURES = 'react-native-gesture-handler/src';
const MOTION = 'react-native-reanimated/src';
const DRAWINGS = 'react-native-svg/src';

/** Parts of libraries that releases never use. Whoever needs one takes it off the list. */
const UNUSED = [
  ...find('react-native/Libraries', 'PushNotificationIOS'),
  ...find('react-native/Libraries/ActionSheetIOS', 'ActionSheetIOS'),
  ...find('react-native/Libraries/Components', 'Button', 'DrawerAndroid'),
  ...find(
    'react-native/Libraries/Components/Touchable',
    'TouchableHighlight',
    'TouchableNativeFeedback',
    'TouchableOpacity',
    'TouchableWithoutFeedback',
  ),
  ...find('react-native/src/private/components', 'virtualcollection', 'virtualview'),
  ...find(MOTION, 'jestUtils', 'screenTransition'),
  ...find(`${MOTION}/component`, 'PerformanceMonitor'),
  ...find(`${MOTION}/layoutReanimation`, 'defaultAnimations', 'defaultTransitions'),
  ...find(`${MOTION}/hook`, 'useAnimatedKeyboard', 'useAnimatedSensor'),
  ...find(`${MOTION}/animation`, 'clamp', 'decay', 'delay', 'repeat', 'sequence', 'spring'),
  ...find(`${MOTION}/common/style/processors`, 'backgroundImage', 'filter'),
  // For code beside the app's own thread that fetches something.
  ...find('react-native-worklets/src', 'networking'),
  ...find(`${GESTURES}/components`, 'GestureButtons', 'GestureComponents', 'Pressable', 'Text', 'touchables'),
  ...find(`${GESTURES}/handlers`, 'Pinch', 'Rotation'),
  ...find(
    `${GESTURES}/handlers/gestures`,
    ...['fling', 'forceTouch', 'longPress', 'manual', 'native', 'pinch', 'rotation', 'tap'].map(
      (kind) => `${kind}Gesture`,
    ),
  ),
  // The library's second way to say what a finger does.
  ...find(`${GESTURES}/v3`, 'components', 'createNativeWrapper', 'gestureStateManager', 'hooks'),
  ...find(`${GESTURES}/v3/detectors`, 'NativeDetector', 'VirtualDetector', 'common'),
  ...find(DRAWINGS, 'css', 'deprecated', 'filter-image', 'xml'),
  ...find(`${DRAWINGS}/elements`, 'filters'),
  ...find(`${DRAWINGS}/fabric`, 'Fe'),
  ...find('expo/build/winter', 'TextDecoderStream'),
  // For browsers, and a check of versions while the app is developed.
  ...find(`${MOTION}/common`, 'web'),
  ...find(`${MOTION}/layoutReanimation`, 'web'),
  ...find(`${MOTION}/platform-specific`, 'workletsVersion'),
];

/** Requests go through React Native's own functions, which are pinned: those of the framework are of no use. */
const [FRAMEWORK_FETCH] = find('expo/build/winter/fetch', 'index.js');
const OWN_FETCH = require.resolve('react-native/Libraries/Network/fetch.js');

const drawnFor = {};

/** Pictures that the edition's bank has of its own; a page gets them from its server. */
const choosePicture = (path, platform) => {
  drawnFor[platform] ??= readEdition(
    readEditionName(__dirname, platform, process.argv, process.env),
    __dirname,
  ).drawn;
  const own = join(__dirname, drawnFor[platform], relative(join(__dirname, 'src', 'Images'), path));
  return existsSync(own) ? own : path;
};

/** Several pictures look the same in both displays, and one file of them is enough. */
const chooseShared = (paths) => {
  const light = paths.map((path) => path.replace(/(.*[\\/])dark([\\/])/, '$1light$2'));
  const isSame = (path, place) => existsSync(path) && readFileSync(path).equals(readFileSync(paths[place]));
  return light.every(isSame) ? light : paths;
};

config.resolver.resolveRequest = (context, name, platform) => {
  const module = context.resolveRequest(context, name, platform);
  if (platform === 'web') return module;
  if (module.type === 'assetFiles') {
    const own = module.filePaths.map((path) => choosePicture(path, platform));
    return { ...module, filePaths: chooseShared(own) };
  }
  const { filePath = '' } = module;
  if (filePath === FRAMEWORK_FETCH) return { ...module, filePath: OWN_FETCH };
  const isIdle = !context.dev && UNUSED.some((part) => filePath.startsWith(part));
  return isIdle ? { type: 'empty' } : module;
};

module.exports = config;
