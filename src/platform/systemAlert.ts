import { Alert } from 'react-native';

/** The phone's own alert, for moments when the app's own views may be the trouble. */
export const showSystemAlert = (title: string, message: string, button: string, onPress: () => void): void =>
  Alert.alert(title, message, [{ text: button, onPress }], { cancelable: false });
