import type { ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import { Pressable } from '#/platform/pressable';

interface HiddenServerSwitchProps {
  readonly style?: StyleProp<ViewStyle>;
  readonly children: ReactNode;
}

const open = async (): Promise<void> => {
  const { openServerSwitch } = await import('./SetServerUrlModal');
  openServerSwitch();
};

/**
 * Stands behind the message of a failed start and the generator's lock: after a long press testers can name another
 * server, also when the one that they have named before never answers.
 */
export const HiddenServerSwitch = (props: HiddenServerSwitchProps): ReactNode => (
  <Pressable {...props} accessible={false} tabIndex={-1} onLongPress={() => void open()} />
);
