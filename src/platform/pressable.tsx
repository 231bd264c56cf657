import { type ComponentProps, type ReactNode, use } from 'react';
import { Pressable as Plain } from 'react-native';
import { HostContext } from './navigation/HostContext';
import { notePressed } from './navigation/readerSpot';

/** Readers are led back there when a sheet that it has opened is gone. */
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
