import { type ComponentProps, createElement } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

type SvgProps = Omit<ComponentProps<'svg'>, 'style'> & { readonly style?: StyleProp<ViewStyle> };

/** Browsers draw it by themselves: the library would be a twentieth of what the page needs first. */
export const Svg = ({ style, ...props }: SvgProps) =>
  createElement('svg', { ...props, style: StyleSheet.flatten(style) });

export const Path = (props: ComponentProps<'path'>) => createElement('path', props);

export const Rect = (props: ComponentProps<'rect'>) => createElement('rect', props);
