import { AppState } from 'react-native';

export const isInFront = (): boolean => AppState.currentState !== 'background';

/**
 * Resolves at once if the app is in front, or else when the customer returns to it: phones show no dialogs of this app
 * over another one.
 */
export const whenInFront = (): Promise<void> =>
  new Promise((resolve) => {
    if (isInFront()) {
      resolve();
      return;
    }
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription?.remove();
      resolve();
    });
  });
