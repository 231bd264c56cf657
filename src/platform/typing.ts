import { Keyboard } from 'react-native';

/** Whether the customer is typing. A sheet that opened now would take his next keys. */
export const isTyping = (): boolean => Keyboard.isVisible();
