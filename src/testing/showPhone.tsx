import { act, render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Navigation } from '#/platform/navigation';
import { NavigationRoot } from '#/platform/navigation/NavigationRoot';
import { overlayScreens } from '#/ui/overlays/overlayScreens';

const Tested = ({ content }: { readonly content?: ReactNode }): ReactNode => content;

/** For tests: renders an app with one screen, over which sheets, alerts and notices open as they do for customers. */
export async function showPhone(content: ReactNode = null): Promise<void> {
  for (const [name, load] of Object.entries(overlayScreens)) Navigation.register(name, load);
  Navigation.register('Tested', () => Tested);
  render(<NavigationRoot />);
  await act(
    async () => void Navigation.setRoot({ id: 'appRoot', child: { name: 'Tested', passProps: { content } } }),
  );
}

/** For tests with fake timers: waits until sheets have opened or closed and take touches again. */
export const standStill = (time = 1000) => act(() => jest.advanceTimersByTimeAsync(time));
