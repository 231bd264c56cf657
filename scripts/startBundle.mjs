// node scripts/startBundle.mjs BUNDLE VALUES PLATFORM: starts the bundle like a newly installed app, until its screen
// shows the first words. No bank answers here, so these words say that.
import { readFileSync } from 'node:fs';
import { createPhone, runCode } from './bundlePhone.mjs';

const PATIENCE = 30_000;
const [bundle, values, platform] = process.argv.slice(2);
const isAndroid = platform === 'android';
const manifest = JSON.parse(readFileSync(values, 'utf8'));
const bank = manifest.extra.buildConfig.SERVER_URL;

const constants = (all) => ({ getConstants: () => all });
const nothing = () => undefined;
const [width, height, scale, fontScale] = [360, 780, 3, 1];
const window = isAndroid
  ? { windowPhysicalPixels: { width: width * scale, height: height * scale, scale, fontScale } }
  : { window: { width, height, scale, fontScale } };
const insets = { top: 24, right: 0, bottom: 24, left: 0 };
const initialWindowMetrics = { frame: { x: 0, y: 0, width, height }, insets };

/** Ends each animation at once, with its final value. */
const animations = new Proxy(
  { startAnimatingNode: (_id, _node, _how, end) => setTimeout(end, 0, { finished: true, value: 1 }) },
  { get: (known, name) => known[name] ?? nothing },
);

const faults = [];
const note = (error) => faults.push(String(error?.stack ?? error));

const requests = [];
const networking = {
  clearCookies: (done) => done(true),
  sendRequest(...details) {
    const [{ url }, announce] = isAndroid ? [{ url: details[1] }, nothing] : details;
    const id = isAndroid ? details[2] : requests.length;
    announce(id);
    requests.push(url);
    setTimeout(tell, 0, 'didCompleteNetworkResponse', [id, 'The phone has no net.', false]);
  },
};

const modules = {
  ...(isAndroid ? { NativeAnimatedModule: animations } : { NativeAnimatedTurboModule: animations }),
  DeviceInfo: constants({ Dimensions: window }),
  // React also reports warnings here; they aren't fatal.
  ExceptionsManager: { reportException: ({ message, isFatal }) => isFatal && note(message) },
  I18nManager: { ...constants({ isRTL: true }), allowRTL: nothing, forceRTL: nothing },
  NativeIdleCallbacksCxx: { requestIdleCallback: (run) => setTimeout(run, 0, { timeRemaining: () => 50 }) },
  NativeMicrotasksCxx: { queueMicrotask },
  NativePerformanceCxx: { now: () => performance.now() },
  NativeReactNativeFeatureFlagsCxx: new Proxy({}, { get: () => () => false }),
  Networking: networking,
  PlatformLocalStorage: null,
  RNC_AsyncSQLiteDBStorage: null,
  RNCAsyncStorage: {
    multiGet: (_names, done) => done(null, []),
    multiSet: (_entries, done) => done(null),
    multiRemove: (_names, done) => done(null),
  },
  RNCSafeAreaContext: constants({ initialWindowMetrics }),
  SslPublicKeyPinning: { initialize: async () => undefined },
  UIManager: null,
};

/** The views that React has rendered last. */
let views = [];
const copy = (view, changes) => ({ ...view, children: [...view.children], ...changes });
const drawing = {
  createNode: (_tag, kind, _root, props) => ({ kind, props, children: [] }),
  cloneNode: (view) => copy(view),
  cloneNodeWithNewChildren: (view) => copy(view, { children: [] }),
  cloneNodeWithNewProps: (view, props) => copy(view, { props: { ...view.props, ...props } }),
  cloneNodeWithNewChildrenAndProps: (view, props) =>
    copy(view, { children: [], props: { ...view.props, ...props } }),
  appendChild: (view, child) => view.children.push(child),
  createChildSet: () => [],
  appendChildToSet: (all, child) => all.push(child),
  completeRoot: (_root, all) => void (views = all),
  unstable_getCurrentEventPriority: () => 32,
};
const readTexts = (view) => [view.props?.text ?? '', ...view.children.flatMap(readTexts)];

const callable = new Map();
const tell = (event, details) => callable.get('RCTDeviceEventEmitter')().emit(event, details);
const phone = createPhone({
  modules,
  expoModules: {
    ExponentConstants: { manifest: isAndroid ? JSON.stringify(manifest) : manifest },
    ExpoNetwork: { getNetworkStateAsync: async () => ({ type: 'WIFI', isConnected: true }) },
    VpnModule: { isVpnActive: async () => false },
  },
  nativeFabricUIManager: new Proxy(drawing, { get: (known, name) => known[name] ?? nothing }),
  nativeRuntimeScheduler: undefined,
  RN$registerCallableModule: (name, load) => callable.set(name, load),
  __workletsModuleProxy: new Proxy({}, { get: () => () => ({}) }),
  __reanimatedModuleProxy: new Proxy({}, { get: () => () => [] }),
});

process.on('uncaughtException', note);
process.on('unhandledRejection', note);
runCode(phone, readFileSync(bundle, 'utf8'));
callable.get('AppRegistry')().runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });

const end = Date.now() + PATIENCE;
const isSaid = () => /\p{L}/u.test(views.flatMap(readTexts).join(''));
while (!isSaid() && Date.now() < end) await new Promise((resolve) => setTimeout(resolve, 50));
const words = views.flatMap(readTexts).filter(Boolean);
if (!isSaid()) faults.push(`The first start shows nothing but "${words.join(' ')}".`);
if (!requests.some((url) => url.startsWith(bank))) faults.push('The first start asks nobody at the bank.');
console.log(`The first start on ${platform}: ${words.join(' ')}`);
if (faults.length) console.error(faults.slice(0, 5).join('\n\n').slice(0, 4000));
process.exit(faults.length ? 1 : 0);
