import { Platform, type TextStyle } from 'react-native';

/** Aligns a text to the end of the line. On phones "right" is mirrored in Persian; browsers know "end". */
export const TEXT_END = Platform.select<TextStyle['textAlign']>({ web: 'end' as 'right', default: 'right' });
