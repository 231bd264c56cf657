import { StatusBar } from 'react-native';
import type { StatusBarOptions } from './types';

export function showStatusBar({ style, visible = true }: StatusBarOptions = {}): void {
  if (style) StatusBar.setBarStyle(`${style}-content`, true);
  StatusBar.setHidden(!visible, 'fade');
}
