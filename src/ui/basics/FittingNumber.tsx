import { Component, type ReactNode } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { CustomText, type CustomTextProps } from './CustomText';
import { LARGEST_TEXT, roomFor } from '../styles/grown';
import { fittingSize } from '../styles/fittingSize';

interface Props extends Omit<CustomTextProps, 'children' | 'kind'> {
  readonly children: string;
  /** Font size if there is enough room. */
  readonly size?: number;
}

/** A number that shrinks to fit on one line. It takes all the width that is left in its row. */
export class FittingNumber extends Component<Props> {
  /** Width available for the number, unlimited until the layout is measured. */
  private width = Infinity;

  private get fontSize(): number {
    const { children, size = 14 } = this.props;
    return fittingSize(children, roomFor(this.width, LARGEST_TEXT), size);
  }

  /** Renders again only if the number doesn't fit. In long lists most numbers do. */
  private readonly measure = ({ nativeEvent }: LayoutChangeEvent): void => {
    const before = this.fontSize;
    this.width = nativeEvent.layout.width;
    if (this.fontSize !== before) this.forceUpdate();
  };

  override render(): ReactNode {
    const { children, size: _size, style, ...rest } = this.props;
    return (
      <CustomText
        {...rest}
        number
        numberOfLines={1}
        onLayout={this.measure}
        style={[style, { fontSize: this.fontSize }]}
      >
        {children}
      </CustomText>
    );
  }
}
