import { ClipboardPasteButton, isPasteButtonAvailable } from 'expo-clipboard';
import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

export interface PasteButtonProps {
  readonly color: string;
  readonly style: Pick<ViewStyle, 'width' | 'height' | 'marginEnd' | 'alignSelf'>;
  readonly onPaste: (text: string) => void;
}

/** The iPhone's own button: its tap allows the app to read what was copied elsewhere. Others read it unasked. */
export const PasteButton = ({ color, style, onPaste }: PasteButtonProps): ReactNode =>
  isPasteButtonAvailable && (
    <ClipboardPasteButton
      acceptedContentTypes={['plain-text']}
      backgroundColor={color}
      style={style}
      onPress={(copied) => onPaste(copied.type === 'text' ? copied.text : '')}
    />
  );
