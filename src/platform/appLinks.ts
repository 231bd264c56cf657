import { Linking } from 'react-native';
import { whenInFront } from './whenInFront';

const listeners: ((url: string) => void)[] = [];

/** Hears of links that bring the customer back to the running app, as long as nobody listens who has come later. */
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
 * A silent message may have started an iPhone's app long before a link opens it: the phone then tells of it as of one
 * that comes while the app runs. To be called at every start.
 */
export function awaitFirstLink(): void {
  const stopListening = onAppLink((url) => (laterLink = url));
  void whenInFront().then(stopListening);
}

let isFirstTaken = false;

/** The link that has opened the app, for the first who asks. */
export async function takeFirstLink(): Promise<string | undefined> {
  if (isFirstTaken) return undefined;
  isFirstTaken = true;
  return (await Linking.getInitialURL()) ?? laterLink;
}
