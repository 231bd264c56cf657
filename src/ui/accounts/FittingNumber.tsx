import { type ReactNode, useState } from 'react';
import { CustomText, type CustomTextProps } from '../basics/CustomText';
import { LARGEST_TEXT, roomFor } from '../styles/grown';
import { fittingSize } from '../styles/fittingSize';

interface Props extends Omit<CustomTextProps, 'children' | 'kind'> {
  readonly children: string;
  /** Of its letters, where there is room. */
  readonly size?: number;
}

/** A number that stands whole on one line, however narrow its place. It takes all the width that is left. */
export function FittingNumber({ children, size = 14, style, ...rest }: Props): ReactNode {
  const [width, setWidth] = useState<number>();
  const fontSize = width ? fittingSize(children, roomFor(width, LARGEST_TEXT), size) : size;
  return (
    <CustomText
      {...rest}
      number
      numberOfLines={1}
      maxFontSizeMultiplier={LARGEST_TEXT}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[style, { fontSize }]}
    >
      {children}
    </CustomText>
  );
}
