import { Linking } from 'react-native';

/** Hears of links that bring the customer back to the running app. */
export function onAppLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}
