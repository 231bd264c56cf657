import { loadedScreen } from './registry';
import type { Motion, Placeholders, RootLayout, ScreenOptions, TabOptions } from './types';

export interface ScreenNode {
  readonly id: string;
  readonly name: string;
  readonly passProps: object;
  readonly options: ScreenOptions;
  /** The screen's code could not be loaded, so it offers to try again. */
  readonly failed?: boolean;
}

export interface SideMenuNode {
  readonly screen: ScreenNode;
  readonly edge: 'left' | 'right';
  readonly visible: boolean;
}

/** An entry of the stack: one screen, several behind a tab bar, or one beside a side menu. */
export interface Page {
  readonly key: string;
  readonly screens: readonly ScreenNode[];
  readonly current: number;
  readonly options: ScreenOptions;
  readonly tabBar?: { readonly id: string; readonly color?: string; readonly lineColor?: string };
  readonly sideMenu?: SideMenuNode;
  readonly motion?: Motion;
  /** The page is already closed and stays only until its transition has ended. */
  readonly leaving?: boolean;
}

interface NavigationState {
  readonly stackId: string;
  readonly rootOptions: NonNullable<RootLayout['options']>;
  readonly pages: readonly Page[];
  readonly overlays: readonly ScreenNode[];
  /** True while a screen's code takes noticeably long to load. */
  readonly waiting: boolean;
  /** Key of the page that the customer is swiping aside. */
  readonly pulled?: string;
  readonly placeholders: Placeholders;
}

let state: NavigationState = {
  stackId: '',
  rootOptions: {},
  pages: [],
  overlays: [],
  waiting: false,
  placeholders: {},
};

const subscribers = new Set<() => void>();
let waiters: { state: NavigationState; resolve: () => void }[] = [];
const removals = new Map<string, 'pop' | 'reset'>();
const appearHandlers = new Map<string, Set<() => void>>();
let appeared: string | undefined;

export const getState = (): NavigationState => state;

export function subscribe(subscriber: () => void): () => void {
  subscribers.add(subscriber);
  return () => void subscribers.delete(subscriber);
}

/** Resolves when the change has been rendered. */
export function update(change: Partial<NavigationState>): Promise<void> {
  const next = { ...state, ...change };
  state = next;
  const onScreen = new Promise<void>((resolve) => waiters.push({ state: next, resolve }));
  for (const subscriber of [...subscribers]) subscriber();
  return onScreen;
}

/**
 * Called by the root view with each state it has rendered. React may skip states in between, so this resolves the
 * promises of all earlier updates too.
 */
export function committed(drawn: NavigationState): void {
  const last = waiters.findIndex((waiter) => waiter.state === drawn);
  const done = waiters.slice(0, last + 1);
  waiters = waiters.slice(last + 1);
  for (const { resolve } of done) resolve();

  const mounted = new Set(drawn.pages.flatMap((page) => page.screens.map(({ id }) => id)));
  for (const id of removals.keys()) if (!mounted.has(id)) removals.delete(id);
  // In a task of its own, so that code that awaits the navigation runs before the `onAppear` listeners.
  if (frontScreen(drawn) !== appeared) setTimeout(announceAppearance, 0);
}

export function onAppear(id: string, handler: () => void): () => void {
  const handlers = appearHandlers.get(id) ?? new Set();
  appearHandlers.set(id, handlers.add(handler));
  // The screen of a tab may still be loading when its tab is selected. If it adds its `onAppear` handler only after
  // that, the handler is called now.
  const front = frontScreen(state);
  if (front === appeared && front?.endsWith(` ${id}`)) {
    setTimeout(() => front === appeared && handlers.has(handler) && handler(), 0);
  }
  return () => {
    handlers.delete(handler);
    if (!handlers.size && appearHandlers.get(id) === handlers) appearHandlers.delete(id);
  };
}

function announceAppearance(): void {
  const front = frontScreen(state);
  if (front === appeared) return;
  appeared = front;
  const id = front?.slice(front.indexOf(' ') + 1);
  for (const handler of [...(appearHandlers.get(id ?? '') ?? [])]) handler();
}

/** Identifies the front screen by page and ID, because a new tab bar may use the same IDs as the one before. */
function frontScreen({ pages }: NavigationState): string | undefined {
  const page = openPages(pages).at(-1);
  const screen = page?.screens[page.current];
  return page && screen && loadedScreen(screen.name) ? `${page.key} ${screen.id}` : undefined;
}

export const openPages = (pages: readonly Page[] = state.pages): readonly Page[] =>
  pages.filter((page) => !page.leaving);

export const holds = (page: Page, id: string): boolean =>
  page.screens.some((screen) => screen.id === id) ||
  page.tabBar?.id === id ||
  page.sideMenu?.screen.id === id;

export function markRemoved(pages: readonly Page[], reason: 'pop' | 'reset'): void {
  for (const page of pages) for (const { id } of page.screens) removals.set(id, reason);
}

export const removalOf = (id: string): 'pop' | 'reset' | undefined => removals.get(id);

export function changePages(change: (page: Page) => Page): Promise<void> {
  return update({ pages: state.pages.map(change) });
}

/** Applies the change to the open screen, side menu or overlay with this id. */
export function changeScreen(id: string, change: (screen: ScreenNode) => ScreenNode): Promise<void> {
  const apply = (screen: ScreenNode): ScreenNode => (screen.id === id ? change(screen) : screen);
  return update({
    overlays: state.overlays.map(apply),
    pages: state.pages.map((page) =>
      page.leaving || !holds(page, id)
        ? page
        : {
            ...page,
            screens: page.screens.map(apply),
            sideMenu: page.sideMenu && { ...page.sideMenu, screen: apply(page.sideMenu.screen) },
          },
    ),
  });
}

export function mergeScreenOptions(old: ScreenOptions, added: ScreenOptions): ScreenOptions {
  return {
    ...old,
    ...added,
    statusBar: { ...old.statusBar, ...added.statusBar },
    bottomTab: { ...old.bottomTab, ...added.bottomTab } satisfies TabOptions,
  };
}
