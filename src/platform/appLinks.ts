import { Linking } from 'react-native';
import { whenInFront } from './whenInFront';

const listeners: ((url: string) => void)[] = [];

/** Listens to links that bring the customer back to the running app. Only the listener added last is called. */
export function onAppLink(listener: (url: string) => void): () => void {
  listeners.push(listener);
  const subscription = Linking.addEventListener('url', ({ url }) => {
    if (listeners.at(-1) === listener) listener(url);
  });
  return () => {
    subscription.remove();
    listeners.splice(listeners.indexOf(listener), 1);
  };
}

let laterLink: string | undefined;

/**
 * Must be called at every start. A silent push message may start an iPhone app long before the customer opens it by a
 * link. The phone then reports that link like one that arrives while the app runs, so it is caught here.
 */
export function awaitFirstLink(): void {
  const stopListening = onAppLink((url) => (laterLink = url));
  void whenInFront().then(stopListening);
}

let isFirstTaken = false;

/** The link that opened the app. Only the first caller gets it. */
export async function takeFirstLink(): Promise<string | undefined> {
  if (isFirstTaken) return undefined;
  isFirstTaken = true;
  return (await Linking.getInitialURL()) ?? laterLink;
}
