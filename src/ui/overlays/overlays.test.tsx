import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import {
  AccessibilityInfo,
  AppState,
  Keyboard,
  Platform,
  StyleSheet,
  Text,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { ExpiryError } from '#/network/failures';
import { session } from '#/network/session';
import { SessionManager } from '#/network/SessionManager';
import { sessionRecovery } from '#/network/SessionRecovery';
import { Navigation } from '#/platform/navigation';
import { pressBack } from '#/platform/navigation/backButton';
import { NavigationRoot } from '#/platform/navigation/NavigationRoot';
import { closeModal } from '#/utils/events/sheetEvents';
import { BaseScreen } from '../base/BaseScreen';
import { checkVpnOnAppStateChange, CheckVpnStatusModule } from '../base/windowGuards';
import { Binding } from '../basics/Binding';
import { CustomButton } from '../basics/CustomButton';
import { CustomTextInput } from '../inputs/CustomTextInput';
import type { Place } from '../inputs/formFields';
import { openSheet, type SheetProps } from '../sheets/openSheet';
import { showOutcome } from '../sheets/OutcomeSheet';
import { Sheet } from '../sheets/Sheet';
import { showMistakeAt } from './notices';
import { overlayScreens } from './overlayScreens';
import type { SheetMoverProps } from './SheetMover';
import { openAtOnce, openInTurn } from './unasked';

const screenBack = jest.fn();

class Home extends BaseScreen {
  override onBackPress = screenBack;

  override render(): ReactNode {
    return (
      <>
        <Text>home</Text>
        <CustomTextInput placeholder="name" />
      </>
    );
  }
}

for (const [name, load] of Object.entries(overlayScreens)) Navigation.register(name, load);
Navigation.register('Home', () => Home);
Navigation.register(ScreensName.map.main, () => Home);
let fetchLogin = (): typeof Home | Promise<typeof Home> => Home;
Navigation.register(ScreensName.loginModal, () => fetchLogin());

const system = System.getInstance();
const home = (): BaseScreen => {
  if (!(system.screenScope instanceof BaseScreen)) throw new Error('No screen has appeared.');
  return system.screenScope;
};

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

async function run(...steps: (() => unknown)[]): Promise<void> {
  for (const step of steps) {
    await act(async () => {
      step();
      await jest.advanceTimersByTimeAsync(50);
    });
  }
}

interface Options {
  readonly draggable?: boolean;
  readonly onBack?: () => void;
  readonly onClose?: () => void;
  readonly act?: () => void;
  readonly closesBeside?: boolean;
}

const NamedSheet = ({
  sheet,
  name,
  act: press,
  ...options
}: SheetProps & Options & { readonly name: string }) => (
  <Sheet sheet={sheet} label="sheet" {...options}>
    <Text onPress={press}>{name}</Text>
  </Sheet>
);

const touch = (label: string, pageY: number) =>
  fireEvent(screen.getByLabelText(label), 'startShouldSetResponderCapture', {
    nativeEvent: { pageX: 100, pageY },
  });

/** Whoever has taken a touch hears of its end, also when he would take no other by then. */
function release(label: string, pageY: number): void {
  type Place = ReturnType<typeof screen.getByLabelText> | null;
  let place: Place = screen.getByLabelText(label);
  while (place && !place.props.onResponderRelease) place = place.parent;
  (place?.props.onResponderRelease as (event: object) => void)({ nativeEvent: { pageX: 100, pageY } });
}

const lay = (name: string, options?: Options) => () => openSheet(NamedSheet, { name, ...options });

const isUp = (text: string): boolean => screen.queryByText(text, { includeHiddenElements: true }) !== null;

beforeEach(async () => {
  jest.useFakeTimers();
  screenBack.mockClear();
  render(<NavigationRoot />);
  await run(() => Navigation.setRoot({ id: 'appRoot', child: { name: 'Home' } }));
});

afterEach(async () => {
  await wait(6000);
  jest.useRealTimers();
});

describe('several overlays at once', () => {
  test('back closes the newest first, and none closes another', async () => {
    await run(
      lay('sheet'),
      () => home().showAlert({ message: 'alert', cancelable: true }),
      () => home().showSuccess('notice'),
    );
    expect([isUp('sheet'), isUp('alert'), isUp('notice')]).toEqual([true, true, true]);
    expect([system.appModal, system.overlayCount]).toEqual([1, 2]);

    await run(pressBack);
    await wait(600);
    expect([isUp('sheet'), isUp('alert'), isUp('notice')]).toEqual([true, false, true]);
    await run(pressBack);
    await wait(600);
    expect([isUp('sheet'), isUp('notice')]).toEqual([false, true]);
    expect([system.appModal, system.overlayCount]).toEqual([0, 0]);
    expect(screenBack).not.toHaveBeenCalled();
    await run(pressBack);
    expect(screenBack).toHaveBeenCalledTimes(1);
  });

  test('readers are led to the message of an alert without a title', async () => {
    const lead = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockClear();
    await run(() => home().showAlert({ message: 'Look before you pay again.' }));
    await wait(1000);
    const [place] = lead.mock.lastCall ?? [];
    expect(place).toMatchObject({ props: { children: 'Look before you pay again.' } });
  });

  test('a page that comes beneath a sheet leaves it the back button', async () => {
    await run(lay('sheet'), () => Navigation.push('appRoot', { name: 'Home' }));
    await run(pressBack);
    await wait(600);
    expect([isUp('sheet'), screenBack.mock.calls.length]).toEqual([false, 0]);
    await run(pressBack);
    expect(screenBack).toHaveBeenCalledTimes(1);
  });

  test('"close-modal" closes every sheet, runs its callback for each, and alerts stay', async () => {
    const onClose = jest.fn();
    const callback = jest.fn();
    await run(lay('one', { onClose }), lay('two', { onClose }), () => home().showAlert({ message: 'alert' }));
    await run(() => closeModal(callback));
    expect(callback).toHaveBeenCalledTimes(2);
    expect(onClose).not.toHaveBeenCalled();
    // What has begun to close counts as closed.
    expect(system.appModal).toBe(0);
    await run(() => closeModal());
    await wait(1000);
    expect(onClose).toHaveBeenCalledTimes(2);
    expect([isUp('one'), isUp('two'), isUp('alert')]).toEqual([false, false, true]);
    await run(() => closeModal(callback));
    expect(callback).toHaveBeenCalledTimes(2);
  });
});

test('back does not lead past a login whose code is still coming', async () => {
  let arrive = (): void => undefined;
  fetchLogin = () => new Promise((resolve) => (arrive = () => resolve(Home)));
  session.begin({ cookies: ['cookie'], way: { kind: 'otp', username: 'demo' }, cif: '1' });
  session.enter();
  await run(() => void sessionRecovery.renew(sessionRecovery.getSender(), async () => undefined));
  await wait(1000);
  await run(pressBack, () => arrive());
  expect(Navigation.openScreens().at(-1)?.name).toBe(ScreensName.loginModal);
  SessionManager.clearData();
});

describe('an alert makes room for a login that is asked for again', () => {
  const logIn = () => {
    session.begin({ cookies: ['cookie'], way: { kind: 'otp', username: 'demo' }, cif: '1' });
    session.enter();
  };

  test.each([
    [
      'and comes back after it',
      () => {
        logIn();
        sessionRecovery.finish();
      },
      true,
    ],
    ['and is there for nobody after a logout', () => SessionManager.clearData(), false],
  ])('%s', async (_, end, comesBack) => {
    const reload = jest.fn();
    const buttons = [{ text: 'Home', onPress: reload }];
    const page = home();
    await run(logIn, () => page.showAlert({ message: 'refused', buttons }));
    await run(() => void sessionRecovery.renew(sessionRecovery.getSender(), async () => undefined));
    await wait(600);
    expect([isUp('refused'), Navigation.isCovered()]).toEqual([false, false]);
    await run(
      () => page.showAlert({ message: 'late' }),
      () => home().showAlert({ message: 'from the login', cancelable: true }),
    );
    expect([isUp('late'), isUp('from the login')]).toEqual([false, true]);
    await run(pressBack);
    await wait(600);
    await run(end);
    expect([isUp('refused'), Navigation.isCovered()]).toEqual([comesBack, comesBack]);
    SessionManager.clearData();
  });
});

describe('a sheet', () => {
  const handler = jest.fn();

  test.each<[string, Options, boolean, number]>([
    ['closes', {}, false, 0],
    ['that cannot be dragged stays', { draggable: false }, true, 0],
    ['asks its owner', { onBack: handler }, true, 1],
  ])('%s on back', async (_, options, stays, calls) => {
    handler.mockClear();
    await run(lay('sheet', options), pressBack);
    await wait(600);
    expect(isUp('sheet')).toBe(stays);
    expect(handler).toHaveBeenCalledTimes(calls);
    expect(screenBack).not.toHaveBeenCalled();
  });

  test('takes no touch that was still meant for the screen: a double tap opens it and leaves it', async () => {
    const act = jest.fn();
    await run(lay('Delete', { act }));
    const touch = () => {
      fireEvent.press(screen.getByText('Delete'));
      fireEvent.press(screen.getByRole('button', { name: i18n.general.close }));
    };
    await run(touch);
    await wait(600);
    expect([isUp('Delete'), act.mock.calls.length]).toEqual([true, 0]);
    await run(touch);
    await wait(600);
    expect([isUp('Delete'), act.mock.calls.length]).toEqual([false, 1]);
  });
});

test('a sheet that he has asked for takes touches while it still slides in', async () => {
  const mover = jest.requireMock<{ SheetMover: (props: SheetMoverProps) => ReactNode }>('./SheetMover');
  const slide = jest.spyOn(mover, 'SheetMover').mockImplementation(({ children }) => children);
  const choose = jest.fn();
  await run(lay('Entry', { act: choose }));
  await wait(250);
  await run(() => fireEvent.press(screen.getByText('Entry')));
  expect(choose).toHaveBeenCalledTimes(1);
  await run(() => closeModal());
  await wait(600);
  slide.mockRestore();
});

test('a sheet full of typing stays when he taps beside it, but readers can close it there', async () => {
  await run(lay('PIN', { closesBeside: false }));
  await wait(1000);
  const beside = screen.getByRole('button', { name: i18n.general.close });
  await run(() => fireEvent.press(beside));
  await wait(600);
  expect(isUp('PIN')).toBe(true);
  await run(() => fireEvent(beside, 'accessibilityTap'));
  await wait(600);
  expect(isUp('PIN')).toBe(false);
});

describe('buttons that bind', () => {
  const restsOf = (name: string) => screen.getByRole('button', { name }).props.pointerEvents === 'none';
  const isPale = (name: string) => {
    const { style } = screen.getByRole('button', { name }).props as { readonly style: ViewStyle };
    return StyleSheet.flatten(style)?.opacity === 0.5;
  };
  const Payment = ({ sheet }: SheetProps) => (
    <Sheet sheet={sheet} label="payment">
      <Binding />
      <CustomButton title="Pay" />
    </Sheet>
  );

  test('rest until they can have been read, and again when what has covered them goes', async () => {
    await run(() => openAtOnce(() => openSheet(Payment)));
    await wait(800);
    expect(restsOf('Pay')).toBe(true);
    await wait(200);
    expect(restsOf('Pay')).toBe(false);

    await run(() => home().showAlert({ message: 'news', cancelable: true }));
    await wait(1000);
    await run(pressBack);
    await wait(1000);
    expect(restsOf('Pay')).toBe(true);
    await wait(300);
    expect(restsOf('Pay')).toBe(false);
    await run(() => closeModal());
  });

  test.each([
    ['beside them, they take the next tap at once', 600, false],
    ['over them, they rest: a slow second one would bind', 720, true],
  ])('when a tap closes what he had opened %s', async (_, pageY, rests) => {
    await run(() => openSheet(Payment));
    await wait(1300);
    const { prototype } = View as unknown as { readonly prototype: ViewInstance };
    const measure = jest.spyOn(prototype, 'measureInWindow').mockImplementation(() => undefined);
    await run(lay('Deposits'));
    await wait(1000);
    await run(() => touch('sheet', pageY));
    await run(pressBack);
    await wait(300);
    // Slow phones take longer than a frame to answer: no button turns pale for nothing.
    expect([restsOf('Pay'), isPale('Pay')]).toEqual([true, false]);
    await run(() => measure.mock.calls.forEach(([tell]) => tell(15, 700, 360, 50)));
    expect([restsOf('Pay'), isPale('Pay')]).toEqual([rests, rests]);
    await wait(1000);
    expect(restsOf('Pay')).toBe(false);
    measure.mockRestore();
  });

  test.each([
    ['whoever taps on signs nothing', 0, 700, true],
    ['nor does a slow finger that comes up when the rest is over', 600, 700, true],
    ['whoever swipes has begun to read', 0, 500, false],
  ])('on a sheet that came by itself: %s', async (_, time, releasedAt, rests) => {
    const Signature = ({ sheet }: SheetProps) => {
      sheet.binds = true;
      return (
        <Sheet sheet={sheet} label="signature">
          <CustomButton title="Sign" />
        </Sheet>
      );
    };
    await run(() => openAtOnce(() => openSheet(Signature)));
    expect(isPale('Sign')).toBe(true);
    await wait(800);
    await run(() => touch('signature', 700));
    await wait(time);
    await run(() => release('signature', releasedAt));
    await wait(800);
    expect([restsOf('Sign'), isPale('Sign')]).toEqual([rests, rests]);
    await wait(300);
    expect([restsOf('Sign'), isPale('Sign')]).toEqual([false, false]);
    await run(() => closeModal());
  });
});

describe('what comes unasked', () => {
  const sign = jest.fn();
  const request = (name: string) => () => void openInTurn(lay(name, { act: sign }));
  const press = (name: string) => fireEvent.press(screen.getByText(name));
  const close = () => closeModal();

  test('waits until nothing else is before the customer, one at a time', async () => {
    let stopLoading = () => undefined as void;
    await run(lay('payment'), request('first'), request('second'));
    await wait(3000);
    expect([isUp('first'), isUp('second')]).toEqual([false, false]);
    await run(close, () => {
      home().showOverLayLoading();
      stopLoading = () => home().hideOverlayLoading();
    });
    await wait(3000);
    expect(isUp('first')).toBe(false);
    await run(stopLoading);
    await wait(3000);
    expect([isUp('first'), isUp('second')]).toEqual([true, false]);
    await run(close);
    await wait(3000);
    expect([isUp('first'), isUp('second')]).toEqual([false, true]);
    await run(close);
  });

  test('waits until the customer has closed the keyboard', async () => {
    const keyboard = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
    await run(request('early'));
    await wait(10_000);
    expect(isUp('early')).toBe(false);
    keyboard.mockReturnValue(false);
    await wait(700);
    expect(isUp('early')).toBe(true);
    await run(close);
  });

  test('takes no press before it can have been read, and then each', async () => {
    sign.mockClear();
    await run(() => void openAtOnce(lay('Sign', { act: sign })));
    for (let time = 0; time < 900; time += 100) {
      await run(() => press('Sign'), pressBack);
    }
    expect([sign.mock.calls.length, isUp('Sign')]).toEqual([0, true]);
    await wait(400);
    await run(() => press('Sign'));
    expect(sign).toHaveBeenCalledTimes(1);
    await run(pressBack);
    await wait(600);
    expect(isUp('Sign')).toBe(false);

    const watching = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove: jest.fn() });
    await run(() => void openAtOnce(lay('Behind', { act: sign })));
    await wait(1000);
    await run(() => watching.mock.calls.forEach(([, comeBack]) => comeBack('active')));
    await run(() => press('Behind'));
    expect(sign).toHaveBeenCalledTimes(1);
    await wait(1000);
    await run(() => press('Behind'), close);
    expect(sign).toHaveBeenCalledTimes(2);
    sign.mockClear();

    const buttons = [{ text: 'Agree', onPress: sign }];
    await run(() => openAtOnce(() => home().showAlert({ message: 'terms', buttons })));
    await wait(900);
    await run(() => press('Agree'));
    expect(sign).not.toHaveBeenCalled();
    await wait(900);
    await run(() => press('Agree'));
    expect(sign).toHaveBeenCalledTimes(1);
  });
});

test('a button that comes in the place of a pressed one takes no second half of a double tap', async () => {
  const Steps = () => {
    const [isDone, setDone] = useState(false);
    return <CustomButton title={isDone ? 'Close' : 'Deny'} onPress={() => setDone(true)} />;
  };
  render(<Steps />);
  const button = () => screen.getByRole('button');
  expect(button().props.pointerEvents).toBeUndefined();
  await run(() => fireEvent.press(button()));
  expect([screen.queryByText('Close') !== null, button().props.pointerEvents]).toEqual([true, 'none']);
  await wait(300);
  expect(button().props.pointerEvents).toBeUndefined();
});

test('an alert’s button acts at once and the alert goes once', async () => {
  const onPress = jest.fn();
  const dismiss = jest.spyOn(Navigation, 'dismissOverlay');
  await run(() => home().showAlert({ message: 'alert', buttons: [{ text: 'OK', onPress }] }), pressBack);
  await wait(600);
  expect(isUp('alert')).toBe(true);
  const button = screen.getByRole('button', { name: 'OK' });
  await run(
    () => fireEvent.press(button),
    () => fireEvent.press(button),
  );
  expect(onPress.mock.calls).toEqual([[]]);
  await wait(600);
  expect(isUp('alert')).toBe(false);
  expect(dismiss).toHaveBeenCalledTimes(1);
  dismiss.mockRestore();
});

test('a double tap shows one alert, which may come again as soon as it is answered', async () => {
  const onPress = jest.fn();
  const ask = () =>
    home().showAlert({ message: 'Remove?', buttons: [{ text: 'Yes', onPress: () => onPress() }] });
  const answer = () => fireEvent.press(screen.getByRole('button', { name: 'Yes' }));
  await run(ask, ask);
  await wait(400);
  await run(answer);
  await wait(600);
  expect([isUp('Remove?'), onPress.mock.calls.length]).toEqual([false, 1]);
  await run(ask);
  await wait(400);
  await run(answer, ask);
  await wait(600);
  expect(isUp('Remove?')).toBe(true);
  await run(answer);
});

describe('notices', () => {
  test('take turns in one place, each with its full time', async () => {
    await run(
      () => home().showInfo('first'),
      () => home().showError(),
    );
    expect(isUp('first')).toBe(false);
    expect(screen.getAllByRole('alert')).toHaveLength(1);
    await wait(4000);
    await run(() => home().showWarning('title', 'message'));
    await wait(4000);
    expect([isUp('message'), isUp('title')]).toEqual([true, false]);
    await wait(1500);
    expect(isUp('message')).toBe(false);
  });

  test('one that comes while the last is leaving is still read', async () => {
    await run(() => home().showInfo('first'));
    await run(() => fireEvent.press(screen.getByText('first')));
    await run(() => home().showInfo('second'));
    await wait(3000);
    expect(isUp('second')).toBe(true);
  });

  test('one that comes while the customer is elsewhere has its full time when he is back, before his VPN is spoken of', async () => {
    const watching = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove: jest.fn() });
    jest.spyOn(CheckVpnStatusModule, 'checkVpnStatus').mockResolvedValue(true);
    system.clientFeatures.checkVPNModuleEnabled = true;
    checkVpnOnAppStateChange();
    const turnTo = (state: 'background' | 'active') => () => {
      AppState.currentState = state;
      for (const [, listener] of watching.mock.calls) listener(state);
    };
    await run(turnTo('background'), () => home().showSuccess('Card blocked'));
    await wait(60_000);
    await run(turnTo('active'));
    await wait(4000);
    expect(isUp('Card blocked')).toBe(true);
    await wait(1500);
    const { turnOffVPNNotification } = i18n.notificationCenter.pushNotificationManagement;
    expect([isUp('Card blocked'), isUp(turnOffVPNNotification)]).toEqual([false, true]);
  });

  test('what fails because the customer logs out is told to nobody', async () => {
    const { session_expire_error: expired } = i18n.exceptions;
    await run(() => home().showFailure(new ExpiryError(undefined, true)));
    expect(isUp(expired)).toBe(false);
    await run(() => home().showFailure(new ExpiryError()));
    expect(isUp(expired)).toBe(true);
  });

  test('one about a mistake goes when the customer goes on, unless it tells why he is led away', async () => {
    await run(() => home().showError('Please correct errors'), lay('Registered'));
    expect(isUp('Please correct errors')).toBe(true);
    await wait(600);
    await run(lay('Registered'));
    expect(isUp('Please correct errors')).toBe(false);
    await run(() => home().showSuccess('Done'));
    await wait(600);
    await run(lay('Next'));
    expect(isUp('Done')).toBe(true);
    await run(() => closeModal());
  });

  test.each<[string, () => unknown]>([
    ['a notice', () => home().showSuccess('Done')],
    ['a sheet', () => void showOutcome(true, 'Done')],
  ])(
    'a mistake doesn’t lie over good news that follows at once in %s, nor come back when its field is found',
    async (_, tell) => {
      let find = (_place?: Place): void => undefined;
      const place = new Promise<Place | undefined>((resolve) => (find = resolve));
      await run(
        () => showMistakeAt(place, 'Too low'),
        tell,
        () => find({ top: 300, bottom: 350 }),
      );
      expect([isUp('Too low'), isUp('Done')]).toEqual([false, true]);
      await run(() => closeModal());
    },
  );

  test('news stands at the top, also where a mistake at a field has stood', async () => {
    const place = () => StyleSheet.flatten<ViewStyle>(screen.getByRole('alert').props.style)?.marginTop;
    await run(() => home().showSuccess('Copied'));
    const top = place();
    await run(() => showMistakeAt(Promise.resolve({ top: 60, bottom: 400 }), 'Too low'));
    expect(place()).not.toBe(top);
    await run(() => home().showSuccess('Copied'));
    expect(place()).toBe(top);
  });

  test('an iPhone says a mistake once each time it is told, wherever the notice goes meanwhile', async () => {
    const system = jest.replaceProperty(Platform, 'OS', 'ios');
    const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockClear();
    const place = { top: 60, bottom: 400 };
    for (const [times, below] of [undefined, place, undefined].entries()) {
      await run(() => showMistakeAt(Promise.resolve(below), 'Too low'));
      expect(say).toHaveBeenCalledTimes(times + 1);
    }
    system.restore();
  });

  test('good news has time to be read, but does not lie over a page that is opened later', async () => {
    const open = () => home().navigateTo({ screenName: ScreensName.map.main });
    await run(() => home().showSuccess('Done'), open);
    await wait(1200);
    expect(isUp('Done')).toBe(true);
    await run(open);
    await wait(600);
    expect(isUp('Done')).toBe(false);
  });
});
