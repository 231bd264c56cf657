import { ClipboardPasteButton, isPasteButtonAvailable } from 'expo-clipboard';
import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

export interface PasteButtonProps {
  readonly color: string;
  readonly style: Pick<ViewStyle, 'width' | 'height' | 'marginEnd' | 'alignSelf'>;
  readonly onPaste: (text: string) => void;
}

/**
 * The iPhone's own paste button: a tap on it allows the app to read the clipboard. On other phones the app may read the
 * clipboard without it.
 */
export const PasteButton = ({ color, style, onPaste }: PasteButtonProps): ReactNode =>
  isPasteButtonAvailable && (
    <ClipboardPasteButton
      acceptedContentTypes={['plain-text']}
      backgroundColor={color}
      style={style}
      onPress={(copied) => onPaste(copied.type === 'text' ? copied.text : '')}
    />
  );
