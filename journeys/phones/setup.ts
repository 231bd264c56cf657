import { dirname, join } from 'node:path';
import { createExpoModules } from './expoModules';
import { installReactModules } from './reactModules';
import { Phone } from './Phone';

globalThis.phone = new Phone();

/** Only what is truly native is replaced, and answers as the libraries' sources say. */
installReactModules();

interface ViewClass {
  readonly prototype: {
    props: {
      readonly onLayout?: (event: object) => void;
      readonly onContentSizeChange?: (width: number, height: number) => void;
    };
    componentDidMount?(): void;
  };
}

const frame = { x: 0, y: 0, width: 390, height: 844 };
const requireMock = (name: string): { default: ViewClass } => {
  const preset = dirname(require.resolve('@react-native/jest-preset/package.json'));
  return jest.requireActual(join(preset, 'jest', 'mocks', name));
};

/** Lists that run from right to left reckon with the size of their content, long texts with that of the window. */
jest.doMock('react-native/Libraries/Components/ScrollView/ScrollView', () => {
  const view = requireMock('ScrollView');
  view.default.prototype.componentDidMount = function tellSize() {
    this.props.onLayout?.({ nativeEvent: { layout: frame }, persist: () => undefined });
    this.props.onContentSizeChange?.(frame.width, frame.height);
  };
  return view;
});

/** Phones tell every view its place once it has one. */
jest.doMock('react-native/Libraries/Components/View/View', () => {
  const view = requireMock('View');
  // Around what they hold first, whereas views are mounted from the inside out.
  let mounted: ViewClass['prototype'][] = [];
  view.default.prototype.componentDidMount = function tellPlace() {
    if (!mounted.length) {
      queueMicrotask(() => {
        const views = mounted.reverse();
        mounted = [];
        for (const { props } of views)
          props.onLayout?.({ nativeEvent: { layout: frame }, persist: () => undefined });
      });
    }
    mounted.push(this);
  };
  return view;
});

// Its views are drawn by the phone alone.
jest.mock('@maplibre/maplibre-react-native', () =>
  Object.fromEntries(
    ['Camera', 'GeoJSONSource', 'Images', 'Layer', 'Map', 'UserLocation'].map((name) => [name, name]),
  ),
);
// Views have no pixels here. One that is gone can't be drawn anywhere.
jest.mock('react-native-view-shot', () => ({
  async captureRef({ current }: { readonly current: unknown }) {
    if (!current) throw new Error('There is no view to draw.');
    return 'iVBORw0KGgo=';
  },
}));
jest.mock('react-native-worklets', () => jest.requireActual('react-native-worklets/src/mock'));

jest.doMock('expo-modules-core', () => {
  const core = jest.requireActual<object>('expo-modules-core');
  const modules = createExpoModules();
  const { modules: installed } = (globalThis as unknown as { expo: { modules: Record<string, object> } })
    .expo;
  const find = (name: string): object | null => modules[name] ?? installed[name] ?? null;
  return {
    ...core,
    requireOptionalNativeModule: find,
    requireNativeModule(name: string): object {
      const found = find(name);
      if (!found) throw new Error(`No stand-in for the native module "${name}".`);
      return found;
    },
    requireNativeViewManager: (name: string) => name,
  };
});
