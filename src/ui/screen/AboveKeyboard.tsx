import { useContext, type ReactNode } from 'react';
import { KeyboardAvoidingView, Platform } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/**
 * The lower end of a page. On iPhones it moves up with the keyboard, also if it has no children, so that customers can
 * scroll to everything on the page. On Android the whole window makes room for the keyboard.
 */
export function AboveKeyboard({ children }: { readonly children?: ReactNode }): ReactNode {
  const top = useContext(SafeAreaInsetsContext)?.top;
  if (Platform.OS !== 'ios') return children;
  return (
    // React Native measures this view's place from below the status bar, but the keyboard's from the screen's top.
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top}>
      {children}
    </KeyboardAvoidingView>
  );
}
