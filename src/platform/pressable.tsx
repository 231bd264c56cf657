import { type ComponentProps, type ReactNode, use } from 'react';
import { Pressable as Plain } from 'react-native';
import { HostContext } from './navigation/HostContext';
import { notePressed } from './navigation/readerSpot';

/**
 * Notes which view was pressed, so that the screen reader's focus returns there when a sheet that it opened has closed.
 */
export function Pressable({ onPress, ...rest }: ComponentProps<typeof Plain>): ReactNode {
  const host = use(HostContext);
  return (
    <Plain
      {...rest}
      onPress={
        onPress &&
        ((event) => {
          notePressed(host, event);
          onPress(event);
        })
      }
    />
  );
}
