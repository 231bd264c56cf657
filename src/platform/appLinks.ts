import { Linking } from 'react-native';

/** Hears of links that bring the customer back to the running app. */
export function onAppLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

let isFirstTaken = false;

/** The link that has started the app, for the first who asks. */
export async function takeFirstLink(): Promise<string | undefined> {
  if (isFirstTaken) return undefined;
  isFirstTaken = true;
  return (await Linking.getInitialURL()) ?? undefined;
}
