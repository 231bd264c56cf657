import { BackHandler } from 'react-native';
import { pressBack } from './backButton';

export const listenToBackButton = (): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', pressBack);
  return () => subscription.remove();
};
