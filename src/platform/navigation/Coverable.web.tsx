import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { CoverableProps } from './Coverable';

/**
 * What lies under a sheet or an alert is out of reach for the keyboard and readers too: a second Enter must
 * not press a covered payment button again. The focus returns when the cover goes.
 */
export function Coverable({ isCovered, children, ...rest }: CoverableProps): ReactNode {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    if (!isCovered) return undefined;
    const element = view.current as unknown as HTMLElement;
    const focused = document.activeElement;
    element.inert = true;
    return () => {
      element.inert = false;
      if (
        focused instanceof HTMLElement &&
        element.contains(focused) &&
        document.activeElement === document.body
      ) {
        focused.focus({ preventScroll: true });
      }
    };
  }, [isCovered]);
  return (
    <View ref={view} {...rest}>
      {children}
    </View>
  );
}
