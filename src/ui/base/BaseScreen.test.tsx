import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import type { ScreenOpening, ScreenReset } from '#/app/CurrentScreen';
import type { ScreenName } from '#/app/ScreenProps';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { SessionManager } from '#/network/SessionManager';
import { exitApp } from '#/platform/appLife';
import { Navigation } from '#/platform/navigation';
import { pressBack } from '#/platform/navigation/backButton';
import { NavigationRoot } from '#/platform/navigation/NavigationRoot';
import { publish } from '#/utils/events/topicBus';
import { BaseScreen } from './BaseScreen';
import { TAB_IDS } from './bottomTabs';
import * as placeholders from './screenPlaceholders';

const mockAppLife = { exitApp: jest.fn(), onAppStateChange: jest.fn(), afterInteractions: jest.fn() };
jest.mock('#/platform/appLife', () => mockAppLife);
jest.mock('#/platform/rethrow', () => ({ rethrow: jest.fn() }));
jest.mock('#/network/Services', () => ({ Services: { logout: jest.fn(() => Promise.resolve()) } }));

const log: string[] = [];

/** Overrides the lifecycle methods without calling `super`, as any screen may. */
class Page extends BaseScreen<{ readonly name?: string }> {
  override componentDidMount(): void {
    this.subscribe(['news'], ({ data }) => log.push(`${this.name} hears ${String(data)}`));
  }

  override componentWillUnmount(): void {}

  override onBack(): void {
    log.push(`${this.name} was closed`);
  }

  private get name(): string {
    return this.props.name ?? this.props.screenName ?? '';
  }

  override render(): ReactNode {
    return <Text>{this.name}</Text>;
  }
}

for (const name of ['A', 'B', 'C', ...Object.values(TAB_IDS), ScreensName.login, ScreensName.loginModal]) {
  Navigation.register(name, () => Page);
}

Navigation.register('Broken', () => () => {
  throw new Error('broken');
});
Navigation.register(ScreensName.overlays.inAppNotification, () => () => null);

const system = System.getInstance();
const front = (): BaseScreen => {
  if (!(system.screenScope instanceof BaseScreen)) throw new Error('No screen has appeared.');
  return system.screenScope;
};
const seen = () => screen.getAllByText(/./).map((text) => String(text.props.children));
const wait = (time = 1000) => act(() => jest.advanceTimersByTimeAsync(time));

async function run(...steps: (() => unknown)[]): Promise<void> {
  for (const step of steps) {
    act(() => void step());
    await wait();
    // `onAppear` is called only after the screen is rendered.
    await wait(1);
  }
}

const open = (screenName: string, options?: Partial<ScreenOpening>) => (): void =>
  front().navigateTo({ screenName, ...options } as ScreenOpening);

const backTo = (target: string | number) => (): boolean => front().navigationPopTo(target as ScreenName);

const reset = (screenName: string) => (): void => front().resetToScreen({ screenName } as ScreenReset);

beforeEach(async () => {
  jest.useFakeTimers();
  jest.mocked(exitApp).mockClear();
  render(<NavigationRoot />);
  await run(() => Navigation.setRoot({ id: 'appRoot', child: { name: 'A', passProps: { name: 'start' } } }));
  await run(reset('A'));
  await wait(3000);
  log.length = 0;
});

afterEach(() => jest.useRealTimers());

describe('opening and closing screens', () => {
  test.each<[string, (() => unknown)[], string[], string[]]>([
    ['two taps open one screen', [() => [open('B')(), open('C')()]], ['B'], []],
    ['an unknown name opens nothing', [open('Nowhere')], ['A'], []],
    ['back closes one step', [open('B'), open('C'), pressBack], ['B'], ['C was closed']],
    [
      'back leads from a last screen to the root',
      [open('B'), open('C', { isLastScreen: true }), pressBack],
      ['A'],
      ['B was closed', 'C was closed'],
    ],
    [
      'back leads from a last screen to the root, also after another screen was opened above it',
      [open('B'), open('C', { isLastScreen: true }), open('B'), pressBack, pressBack],
      ['A'],
      ['B was closed', 'B was closed', 'C was closed'],
    ],
    [
      'back to a screen by its name',
      [open('B'), open('C'), open('C'), backTo('B')],
      ['B'],
      ['C was closed', 'C was closed'],
    ],
    [
      'back by a number of places, to the root',
      [open('B'), open('C'), backTo(2)],
      ['A'],
      ['B was closed', 'C was closed'],
    ],
    ['back to a screen that is not open', [open('B'), backTo('C')], ['B'], []],
    [
      'after a screen is closed twice, going back by a number still finds its screen',
      [
        open('B'),
        open('C'),
        open('B', { passProps: { name: 'top' } }),
        () => {
          const top = front();
          top.navigationPop();
          top.navigationPop();
        },
        backTo(1),
      ],
      ['B'],
      ['top was closed', 'C was closed'],
    ],
    [
      'after a closed screen asks for the root, going back by a number still finds its screen',
      [
        open('B'),
        open('C'),
        open('B', { passProps: { name: 'top' } }),
        () => {
          const top = front();
          top.navigationPop();
          top.navigationPop(true);
        },
        backTo(1),
      ],
      ['B'],
      ['top was closed', 'C was closed'],
    ],
    ['`resetToScreen` replaces all screens without calling `onBack`', [open('B'), reset('C')], ['C'], []],
  ])('%s', async (_, steps, texts, closed) => {
    await run(...steps);
    expect(seen()).toEqual(texts);
    expect([...log].sort()).toEqual([...closed].sort());
  });

  test('the login page and a logout don’t wait for another navigation to end', async () => {
    await run(() => [open('B')(), open(ScreensName.loginModal)()]);
    expect(seen()).toEqual([ScreensName.loginModal]);
    const clear = jest.spyOn(SessionManager, 'clearData');
    await run(() => [open('C')(), front().logoutAndResetToLoginScreen()]);
    expect(seen()).toEqual([ScreensName.login]);
    expect(clear).toHaveBeenCalled();
  });

  test('a screen receives messages on its topics until it is closed', async () => {
    await run(
      open('B'),
      () => publish(['news', 'other'], 1),
      pressBack,
      () => publish(['news'], 2),
    );
    expect(log).toEqual(['A hears 1', 'B hears 1', 'B was closed', 'A hears 2']);
  });

  test('a page or an overlay that fails to render offers a button that leads home', async () => {
    const quiet = jest.spyOn(console, 'error').mockReturnValue();
    const leave = () => fireEvent.press(screen.getByText(i18n.homeScreen.backToHomeScreen));
    await run(() => Navigation.setPlaceholders(placeholders));
    await run(open('B'), open('Broken'), leave);
    expect(seen()).toEqual(['A']);
    await run(open('B'), () => Navigation.showOverlay({ name: 'Broken' }), leave);
    expect([seen(), Navigation.isCovered()]).toEqual([['A'], false]);
    quiet.mockRestore();
  });

  test('a screen’s properties, which may hold a PIN, are forgotten when it closes', async () => {
    const isKept = () => JSON.stringify(system.screenProps ?? {}).includes('4821');
    await run(open('B', { passProps: { pin: '4821' } }));
    expect(isKept()).toBe(true);
    await run(pressBack);
    expect(isKept()).toBe(false);
  });
});

describe('the back button', () => {
  const tabs = () =>
    Navigation.setStackRoot('appRoot', {
      bottomTabs: {
        id: 'AppBottomTabs',
        children: Object.values(TAB_IDS).map((id) => ({
          id,
          name: id,
          passProps: { screenName: id, bottomTabsIsVisible: id === TAB_IDS.CARD_AND_DEPOSIT },
        })),
      },
    });
  const choose = (currentTabId: string) => () =>
    Navigation.mergeOptions('AppBottomTabs', { bottomTabs: { currentTabId } });

  beforeEach(() => (system.themeConfig.appTheme = 'PRO'));
  afterEach(() => (system.themeConfig.appTheme = undefined));

  test.each(Object.values(TAB_IDS))('leads from the tab %s to the home tab', async (tab) => {
    await run(tabs, choose(tab), pressBack);
    expect(seen()[0]).toBe('home');
    expect(exitApp).not.toHaveBeenCalled();
  });

  test('reaches an overlay above a tab, also when other tabs were rendered after it', async () => {
    const close = jest.fn(() => true);
    await run(tabs);
    const stop = Navigation.onBackPress(close);
    await wait(6000);
    await run(pressBack);
    stop();
    expect(close).toHaveBeenCalledTimes(1);
  });

  test('leaves the app from home when pressed twice within two seconds', async () => {
    const showInfo = jest.spyOn(BaseScreen.prototype, 'showInfo').mockImplementation();
    await run(tabs, pressBack);
    await wait(3000);
    await run(pressBack);
    expect(exitApp).not.toHaveBeenCalled();
    expect(showInfo.mock.calls).toEqual([[i18n.messages.confirmExit], [i18n.messages.confirmExit]]);
    await run(pressBack);
    expect(exitApp).toHaveBeenCalledTimes(1);
    // If the phone keeps the app open, no account may stay visible.
    expect(seen()).toEqual([ScreensName.login]);
    showInfo.mockRestore();
  });

  test('closes an open search first, and a screen can replace its behaviour', async () => {
    const hideSearchView = jest.fn();
    const customBackButtonBehavior = jest.fn();
    await run(open('B'), () => {
      front()._screenView = { isSearchViewOpen: () => true, hideSearchView };
      pressBack();
    });
    expect(hideSearchView).toHaveBeenCalled();
    await run(open('C', { passProps: { customBackButtonBehavior } }), pressBack);
    expect(seen()).toEqual(['C']);
    customBackButtonBehavior.mockImplementation(() => front().navigationPop());
    await run(() => [pressBack(), pressBack()]);
    expect(customBackButtonBehavior).toHaveBeenCalledTimes(2);
    expect(seen()).toEqual(['B']);
  });
});
