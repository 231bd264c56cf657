import { type ComponentProps, createElement } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

type SvgProps = Omit<ComponentProps<'svg'>, 'style'> & { readonly style?: StyleProp<ViewStyle> };

/**
 * Browsers can draw SVG themselves. The phones' library would add a twentieth to the code that the page loads first.
 */
export const Svg = ({ style, ...props }: SvgProps) =>
  createElement('svg', { ...props, style: StyleSheet.flatten(style) });

export const Path = (props: ComponentProps<'path'>) => createElement('path', props);

export const Rect = (props: ComponentProps<'rect'>) => createElement('rect', props);
