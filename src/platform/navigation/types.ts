import type { Component, ComponentType, ReactNode } from 'react';
import type { ImageSourcePropType } from 'react-native';

/** Any component, whatever properties it wants; `componentId` comes with them. */
export type ScreenComponent =
  (new (props: never) => Component<object, object>) | ((props: never) => ReactNode);

/** Called when the screen is first opened, so its code need not be there before. */
export type ScreenLoader = () => Promise<ScreenComponent> | ScreenComponent;

/** By their names; the code of a screen is fetched when it is first opened. */
export type ScreenTable = Readonly<Record<string, ScreenLoader>>;

type FromTo = readonly [from: number, to: number];

/** One page's part in a transition. Offsets in points; with reduced motion only the fade is left. */
export interface Motion {
  readonly alpha?: FromTo;
  readonly x?: FromTo;
  readonly y?: FromTo;
  readonly scale?: FromTo;
  readonly duration: number;
  /** "enter" slows down towards the end, "leave" gathers speed. Default "enter". */
  readonly curve?: 'enter' | 'leave';
}

export interface Motions {
  readonly leaving?: Motion;
  readonly entering?: Motion;
}

/** A transition always waits until the new screen has rendered. What is absent does not move. */
export interface Transition {
  readonly push?: Motions;
  readonly pop?: Motions;
  readonly reset?: Motions;
}

export interface StatusBarOptions {
  /** Colour of the clock and signs: "dark" on light backgrounds. */
  readonly style?: 'dark' | 'light';
  readonly backgroundColor?: string;
  /** The screen begins at the window's top edge instead of below the status bar (Android). */
  readonly drawBehind?: boolean;
  readonly visible?: boolean;
}

export interface TabOptions {
  readonly text?: string;
  readonly icon?: ImageSourcePropType;
  readonly selectedIcon?: ImageSourcePropType;
  readonly color?: string;
  readonly selectedColor?: string;
  /** Default: the selected colour, which the icon takes. */
  readonly selectedTextColor?: string;
  readonly fontFamily?: string;
  readonly selectedFontFamily?: string;
  readonly fontSize?: number;
  readonly dot?: { readonly visible: boolean; readonly color?: string };
  /** Its screen is drawn at the first tap, not before. */
  readonly waits?: boolean;
}

/** Top bars are drawn by the screens themselves, and the app runs upright only: neither has an option. */
export interface ScreenOptions {
  /** Swiping back from the edge (iOS) acts as the back button. Default true. */
  readonly popGesture?: boolean;
  readonly statusBar?: StatusBarOptions;
  /** The strip behind Android's system buttons. */
  readonly navigationBar?: { readonly backgroundColor?: string };
  readonly backgroundColor?: string;
  /** "slide" and "modal" are the platform's own. Default "slide"; a reset without a table does not move. */
  readonly transition?: Transition | 'slide' | 'modal';
  /** The button of a screen that is a tab. */
  readonly bottomTab?: TabOptions;
  /** Overlays only: touches outside the overlay's own views reach the screen beneath. */
  readonly passThrough?: boolean;
}

export interface ScreenLayout {
  /** Given by the layer when absent. */
  readonly id?: string;
  readonly name: string;
  /** Kept in memory only; may hold functions, live records and secrets. */
  readonly passProps?: object;
  readonly options?: ScreenOptions;
}

interface BottomTabsLayout {
  readonly bottomTabs: {
    readonly id: string;
    /** In the order in which they are drawn from left to right, in both text directions. */
    readonly children: readonly ScreenLayout[];
    readonly currentTabIndex?: number;
    readonly options?: Pick<ScreenOptions, 'transition' | 'backgroundColor' | 'navigationBar'> & {
      readonly barColor?: string;
      readonly lineColor?: string;
    };
  };
}

interface SideMenuLayout {
  readonly sideMenu: {
    readonly center: ScreenLayout;
    readonly left?: ScreenLayout;
    readonly right?: ScreenLayout;
  };
}

export type StackLayout = ScreenLayout | BottomTabsLayout | SideMenuLayout;

/** The one stack of the app and its first page. */
export interface RootLayout {
  readonly id: string;
  readonly child: StackLayout;
  readonly options?: {
    readonly backgroundColor?: string;
    /** Least room above the content on phones whose safe area is smaller. */
    readonly topMargin?: number;
    /** Widths for side menus shown later. Default 0.8 of the window. */
    readonly sideMenu?: { readonly left?: { width: number }; readonly right?: { width: number } };
  };
}

/** What can change while shown: a screen's own options, a tab bar's choice, a side menu's state. */
export interface MergeOptions extends ScreenOptions {
  /** For the id of the tab bar. */
  readonly bottomTabs?: { readonly currentTabId?: string; readonly currentTabIndex?: number };
  /** For the id of the side menu's screen. */
  readonly sideMenu?: { readonly visible?: boolean; readonly enabled?: boolean };
}

/** Drawn by the app while a screen's code is being fetched, and when that failed. */
export interface Placeholders {
  readonly Waiting?: ComponentType;
  /** In place of the screen or overlay with this id. `retry` gives false when its code is still out of reach. */
  readonly LoadFailed?: ComponentType<{ id: string; retry: () => Promise<boolean> }>;
}

export interface NavigationLayer {
  register(name: string, loader: ScreenLoader): void;
  isRegistered(name: string): boolean;
  /** Fetches the code of screens that will probably be opened next. Never fails; tells whether all is at hand. */
  preload(names: readonly string[]): Promise<boolean>;
  setPlaceholders(placeholders: Placeholders): void;

  /** Called at each launch; a process that lives on can be launched again. */
  onAppLaunched(handler: () => void): void;
  setRoot(layout: RootLayout): Promise<void>;
  /** Replaces every page of the stack. */
  setStackRoot(stackId: string, layout: StackLayout): Promise<void>;

  /**
   * Completes when the new screen is in place (its transition still runs). Rejects when the screen's code
   * cannot be fetched: then nothing has changed.
   */
  push(target: string, layout: ScreenLayout): Promise<void>;
  /** Closes the top screen of the stack that holds the id. Quiet when the id is gone. */
  pop(id: string): Promise<void>;
  popTo(id: string): Promise<void>;
  popToRoot(id: string): Promise<void>;
  /** The stack from its root on; of tabs the chosen one. */
  openScreens(): readonly { readonly id: string; readonly name: string }[];
  /** False as soon as a screen was popped, replaced or dismissed, even while its transition runs. */
  isOpen(id: string): boolean;
  /** Whether something lies over the stack that takes all touches. */
  isCovered(): boolean;
  /** Whether the customer has gone on from this page, which is still open, or to another tab. */
  isBehind(id: string): boolean;
  /** Whether this is a tab's screen while another tab is chosen. */
  isBehindTab(id: string): boolean;
  /** Why a screen that is still mounted is about to go; for use in its unmount step. */
  removalOf(id: string): 'pop' | 'reset' | undefined;

  /** Completes with the id. An id that is already up only takes the new properties. */
  showOverlay(layout: ScreenLayout): Promise<string>;
  dismissOverlay(id: string): Promise<void>;

  updateProps(id: string, props: object): void;
  mergeOptions(id: string, options: MergeOptions): void;

  /** After a push, an uncovering or a tab choice; not when an overlay goes. */
  onAppear(componentId: string, handler: () => void): () => void;
  /** Newest first; true consumes the press. */
  onBackPress(handler: () => boolean): () => void;
  /** Height of the tab bar on screen, 0 without one. */
  constants(): Promise<{ bottomTabsHeight: number }>;
}
