import { dirname, join } from 'node:path';
import { createExpoModules } from './expoModules';
import { installReactModules } from './reactModules';
import { Phone } from './Phone';

globalThis.phone = new Phone();

/** Only native modules are replaced. Their stand-ins answer as the sources of the libraries say. */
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

/**
 * Tests have no layout. Right-to-left lists need the size of their content, and long texts that of the visible part.
 */
jest.doMock('react-native/Libraries/Components/ScrollView/ScrollView', () => {
  const view = requireMock('ScrollView');
  view.default.prototype.componentDidMount = function tellSize() {
    this.props.onLayout?.({ nativeEvent: { layout: frame }, persist: () => undefined });
    this.props.onContentSizeChange?.(frame.width, frame.height);
  };
  return view;
});

/** Phones send `onLayout` to every view once it is laid out. */
jest.doMock('react-native/Libraries/Components/View/View', () => {
  const view = requireMock('View');
  // Phones lay out a parent before its children, but React mounts the children first.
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

// The map's views are native, so only their names are needed here.
jest.mock('@maplibre/maplibre-react-native', () =>
  Object.fromEntries(
    ['Camera', 'GeoJSONSource', 'Images', 'Layer', 'Map', 'UserLocation'].map((name) => [name, name]),
  ),
);
// Nothing is drawn here, so any picture will do. A view that was unmounted must fail, as on phones.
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
