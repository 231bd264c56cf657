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
 * Wraps the message of a failed start, and the icon on the pages before the generators of one-time passwords. A long
 * press on them lets testers choose another server, even if the one that they chose before never answers.
 */
export const HiddenServerSwitch = (props: HiddenServerSwitchProps): ReactNode => (
  <Pressable {...props} accessible={false} tabIndex={-1} onLongPress={() => void open()} />
);
