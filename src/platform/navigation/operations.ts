import { onBackPress } from './backButton';
import { loadedScreen, loadScreen } from './registry';
import {
  changePages,
  changeScreen,
  getState,
  holds,
  markRemoved,
  mergeScreenOptions,
  openPages,
  type Page,
  type ScreenNode,
  update,
} from './store';
import { motionsOf } from './transitions';
import type { MergeOptions, RootLayout, ScreenLayout, StackLayout } from './types';

const NOTICEABLE = 300;

let count = 0;
const newId = (): string => `screen${++count}`;

/** Counts how often the whole stack was replaced. A page that was still loading for an earlier stack is dropped. */
let generation = 0;
/** Counts how often the customer cancelled the loading of a screen with the back button. */
let cancellations = 0;

/**
 * Counts calls of `push`. A page whose code arrives after a later call is dropped, since it would cover the newer page.
 */
let pushes = 0;

const toScreen = ({ id = newId(), name, passProps = {}, options = {} }: ScreenLayout): ScreenNode => ({
  id,
  name,
  passProps,
  options,
});

function toPage(layout: StackLayout): Page {
  const key = newId();
  if ('bottomTabs' in layout) {
    const { id, children, currentTabIndex = 0, options = {} } = layout.bottomTabs;
    const screens = children.map(toScreen);
    const tabBar = { id, color: options.barColor, lineColor: options.lineColor };
    return { key, screens, current: currentTabIndex, options, tabBar };
  }
  if ('sideMenu' in layout) {
    const { center, left, right } = layout.sideMenu;
    const side = left ?? right;
    return {
      key,
      screens: [toScreen(center)],
      current: 0,
      options: center.options ?? {},
      sideMenu: side && {
        screen: toScreen(side),
        edge: left ? 'left' : 'right',
        visible: false,
      },
    };
  }
  return { key, screens: [toScreen(layout)], current: 0, options: layout.options ?? {} };
}

/** Ends the wait for the code of the newest page. Undefined if the app isn't waiting for one. */
let endWait: (() => void) | undefined;

/**
 * If the code of a screen takes noticeably long to load, shows a placeholder that takes all touches. The back button
 * then cancels the loading.
 */
async function whileWaiting<T>(load: Promise<T>): Promise<T> {
  let stopListening: (() => void) | undefined;
  const timer = setTimeout(() => {
    void update({ waiting: true });
    stopListening = onBackPress(() => {
      cancellations += 1;
      end();
      return true;
    });
  }, NOTICEABLE);
  const end = (): void => {
    clearTimeout(timer);
    stopListening?.();
    if (endWait !== end) return;
    endWait = undefined;
    if (getState().waiting) void update({ waiting: false });
  };
  const endEarlier = endWait;
  endWait = end;
  endEarlier?.();
  try {
    return await load;
  } finally {
    end();
  }
}

/** Loads the code of all screens of a page. Rejects only if the visible screen fails; the others offer to try again. */
async function loadPage(page: Page): Promise<Page> {
  const load = async (screen: ScreenNode): Promise<ScreenNode> => {
    try {
      await loadScreen(screen.name);
      return screen;
    } catch (error) {
      if (screen === page.screens[page.current]) throw error;
      return { ...screen, failed: true };
    }
  };
  const { sideMenu } = page;
  const [screens, side] = await whileWaiting(
    Promise.all([Promise.all(page.screens.map(load)), sideMenu && load(sideMenu.screen)]),
  );
  return { ...page, screens, sideMenu: sideMenu && side && { ...sideMenu, screen: side } };
}

/** Loads the code of a failed screen again. False if that fails too. */
export async function retryScreen({ id, name }: ScreenNode): Promise<boolean> {
  void changeScreen(id, (screen) => ({ ...screen, failed: false }));
  const failed = await loadScreen(name).then(
    () => false,
    () => true,
  );
  await changeScreen(id, (screen) => ({ ...screen, failed }));
  return !failed;
}

export async function setRoot({ id, child, options = {} }: RootLayout): Promise<void> {
  const mine = ++generation;
  const page = await loadPage(toPage(child));
  if (mine !== generation) return;
  markRemoved(openPages(), 'reset');
  await update({ stackId: id, rootOptions: options, pages: [page], overlays: [], pulled: undefined });
}

/**
 * Called when the root view unmounts. The process may live on, and must not show the old screens at the next launch.
 */
export function forgetScreens(): void {
  generation += 1;
  markRemoved(openPages(), 'reset');
  void update({ pages: [], overlays: [], pulled: undefined });
}

export async function setStackRoot(stackId: string, layout: StackLayout): Promise<void> {
  const mine = ++generation;
  const page = await loadPage(toPage(layout));
  if (mine !== generation || stackId !== getState().stackId) return;
  const { pages } = getState();
  const { leaving, entering } = motionsOf(page.options.transition, 'reset');
  const front = openPages().at(-1);
  markRemoved(openPages(), 'reset');
  const old = leaving && front ? [{ ...front, leaving: true, motion: leaving }] : [];
  const stillLeaving = pages.filter((one) => one.leaving);
  await update({ pages: [...stillLeaving, ...old, { ...page, motion: entering }], pulled: undefined });
}

export async function push(layout: ScreenLayout): Promise<void> {
  const mine = ++pushes;
  const began = [generation, cancellations];
  const page = await loadPage(toPage(layout));
  if (began[0] !== generation || began[1] !== cancellations || mine !== pushes) return;
  const { pages } = getState();
  const { leaving, entering } = motionsOf(page.options.transition, 'push');
  const front = openPages().at(-1);
  await update({
    pages: [
      ...pages.map((one) => (one === front ? { ...one, motion: leaving } : one)),
      { ...page, motion: entering },
    ],
  });
}

export async function pop(id: string): Promise<void> {
  const open = openPages();
  if (isOpen(id)) await keepUpTo(open.at(-2));
}

export async function popTo(id: string): Promise<void> {
  await keepUpTo(openPages().find((page) => holds(page, id)));
}

export async function popToRoot(id: string): Promise<void> {
  if (isOpen(id)) await keepUpTo(openPages()[0]);
}

/** Closes every page above the given one. Only the top one is animated. */
async function keepUpTo(target: Page | undefined): Promise<void> {
  const { pages, pulled } = getState();
  const open = openPages();
  const front = open.at(-1);
  if (!target || !front || target === front) return;
  const closed = open.slice(open.indexOf(target) + 1);
  markRemoved(closed, 'pop');
  // If the customer has swiped the page aside, it needs no closing animation.
  const { leaving, entering } = pulled === front.key ? {} : motionsOf(front.options.transition, 'pop');
  await update({
    pulled: undefined,
    pages: pages
      .filter((page) => !closed.includes(page) || (page === front && leaving))
      .map((page) => {
        if (page === target) return { ...page, motion: entering };
        return page === front ? { ...page, motion: leaving, leaving: true } : page;
      }),
  });
}

/** Called when a page's transition has ended. */
export function endMotion(key: string): void {
  const { pages } = getState();
  void update({
    pages: pages
      .filter((page) => page.key !== key || !page.leaving)
      .map((page) => (page.key === key ? { ...page, motion: undefined } : page)),
  });
}

export const isOpen = (id: string): boolean =>
  id === getState().stackId ||
  openPages().some((page) => holds(page, id)) ||
  getState().overlays.some((overlay) => overlay.id === id);

/**
 * Whether the pages are covered, by an overlay that takes all touches or by the placeholder for a screen that is
 * loading.
 */
export const isCovered = (): boolean =>
  getState().waiting || getState().overlays.some(({ options }) => !options.passThrough);

/**
 * Whether another page or overlay covers this one, or is about to. A press on it is then outdated: a busy phone tells the
 * app of a second press only after the first has opened something.
 */
export function isBeneath(id: string): boolean {
  const { overlays } = getState();
  const place = overlays.findIndex((overlay) => overlay.id === id);
  // Notices lie above everything, even above a sheet that has opened later.
  if (overlays[place]?.options.passThrough) return false;
  const above = overlays.slice(place + 1);
  return endWait !== undefined || isBehind(id) || above.some(({ options }) => !options.passThrough);
}

// This listener is registered first, so it is called last. It handles back presses that an open overlay hasn't handled:
// they must neither close the pages beneath nor end the app.
onBackPress(isCovered);

/** Whether this is a tab's screen while another tab is selected. */
export const isBehindTab = (id: string): boolean =>
  openPages().some(({ screens, current }) =>
    screens.some((screen, at) => screen.id === id && at !== current),
  );

/** Whether another page covers the one with this screen, or another tab is selected. */
export const isBehind = (id: string): boolean =>
  isBehindTab(id) ||
  openPages()
    .slice(0, -1)
    .some((page) => holds(page, id));

export async function showOverlay(layout: ScreenLayout): Promise<string> {
  const overlay = toScreen(layout);
  const { id, name } = overlay;
  if (getState().overlays.some((one) => one.id === id)) {
    await changeScreen(id, (one) => ({ ...one, passProps: { ...one.passProps, ...overlay.passProps } }));
    return id;
  }
  const code = loadScreen(name);
  const isLoaded = loadedScreen(name) !== undefined;
  // The overlay is added before its code is loaded, so that it can be dismissed meanwhile.
  const shown = update({ overlays: [...getState().overlays, overlay] });
  try {
    await code;
  } catch (error) {
    await dismissOverlay(id);
    throw error;
  }
  await shown;
  // A copy of the overlay's record makes React render it again, now with its code.
  if (!isLoaded) await changeScreen(id, (one) => ({ ...one }));
  return id;
}

export async function dismissOverlay(id: string): Promise<void> {
  const { overlays } = getState();
  if (overlays.some((one) => one.id === id)) {
    await update({ overlays: overlays.filter((one) => one.id !== id) });
  }
}

export function updateProps(id: string, props: object): void {
  void changeScreen(id, (screen) => ({ ...screen, passProps: { ...screen.passProps, ...props } }));
}

export function selectTab(barId: string, index: number): void {
  void changePages((page) =>
    page.tabBar?.id === barId && !page.leaving && page.screens[index] ? { ...page, current: index } : page,
  );
}

export function changeSideMenu(id: string, change: { visible?: boolean }): void {
  void changePages((page) =>
    page.sideMenu?.screen.id === id && !page.leaving
      ? { ...page, sideMenu: { ...page.sideMenu, ...change } }
      : page,
  );
}

export function mergeOptions(id: string, { bottomTabs, sideMenu, ...options }: MergeOptions): void {
  if (!isOpen(id)) return;
  if (bottomTabs) {
    const page = openPages().find((one) => one.tabBar?.id === id);
    const byId = page?.screens.findIndex((screen) => screen.id === bottomTabs.currentTabId) ?? -1;
    selectTab(id, byId >= 0 ? byId : (bottomTabs.currentTabIndex ?? -1));
  }
  if (sideMenu) changeSideMenu(id, sideMenu);
  if (Object.keys(options).length) {
    void changeScreen(id, (screen) => ({ ...screen, options: mergeScreenOptions(screen.options, options) }));
  }
}
