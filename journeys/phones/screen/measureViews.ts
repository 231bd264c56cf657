import type { Box } from './Box';
import { transform, type Spot } from './listTexts';

type Tell = (left: number, top: number, width: number, height: number) => void;

/** What React keeps about a component. */
interface Fiber {
  readonly child: Fiber | null;
  readonly stateNode: unknown;
  readonly type: unknown;
}

interface Component {
  readonly _reactInternals: Fiber;
}

/** The native view that a component draws. */
function viewOf({ _reactInternals: fiber }: Component): unknown {
  let drawn: Fiber | null = fiber;
  while (drawn && typeof drawn.type !== 'string') drawn = drawn.child;
  return drawn?.stateNode;
}

function find(view: unknown, box: Box, around: Spot): Parameters<Tell> | undefined {
  if (!box.place || box.style.display === 'none') return undefined;
  const spot = transform(box, around);
  const { width, height } = box.place;
  if (box.view === view) return [spot.left, spot.top, spot.scale * width, spot.scale * height];
  for (const child of box.children) {
    const found = find(view, child, spot);
    if (found) return found;
  }
  return undefined;
}

/** Lets views measure themselves, as the app does to keep notices clear of a field. Call it at each start of the app. */
export function measureViews(): void {
  const { default: methods } = jest.requireActual<{ default: { measureInWindow: jest.Mock } }>(
    '@react-native/jest-preset/jest/MockNativeMethods',
  );
  methods.measureInWindow.mockImplementation(function measure(this: Component, tell: Tell) {
    // By then the views that React has just changed have their new places.
    setTimeout(() => {
      const { root } = globalThis.phone.screen!;
      tell(...(find(viewOf(this), root, { left: 0, top: 0, scale: 1 }) ?? [0, 0, 0, 0]));
    });
  });
}
