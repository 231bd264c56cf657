import { Platform, type ViewStyle } from 'react-native';

/** A gradient in CSS notation as a view's background. It needs no extra view and no measuring. */
export const gradient = (image: string): ViewStyle =>
  Platform.OS === 'web' ? ({ backgroundImage: image } as object) : { experimental_backgroundImage: image };
