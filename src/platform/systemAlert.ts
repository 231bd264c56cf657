import { Alert } from 'react-native';

/** The phone's own alert, for cases in which the app's own views may not work. */
export const showSystemAlert = (title: string, message: string, button: string, onPress: () => void): void =>
  Alert.alert(title, message, [{ text: button, onPress }], { cancelable: false });
