import { AppState } from 'react-native';

export const isInFront = (): boolean => AppState.currentState !== 'background';

/** At once, or when the customer has come back: phones show no prompt over another app. */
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
