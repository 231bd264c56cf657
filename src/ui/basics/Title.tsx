import { type ReactNode, useContext } from 'react';
import { TitleContext } from '#/platform/navigation/TitleContext';
import { CustomText, type CustomTextProps } from './CustomText';

/** What a screen or a sheet is called. Readers are led here when it has come up. */
export const Title = (props: CustomTextProps): ReactNode => (
  <CustomText ref={useContext(TitleContext)} accessibilityRole="header" fontWeight="bold" {...props} />
);
