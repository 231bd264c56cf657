import { type ReactNode, useContext, useEffect } from 'react';
import { TitleChangeContext, TitleContext } from '#/platform/navigation/TitleContext';
import { CustomText, type CustomTextProps } from './CustomText';

/** The title of a screen or a sheet. Screen readers start here when the screen or sheet appears. */
export function Title(props: CustomTextProps): ReactNode {
  const reportChange = useContext(TitleChangeContext);
  const words = String(props.children);
  useEffect(() => reportChange?.(), [words, reportChange]);
  return (
    <CustomText ref={useContext(TitleContext)} accessibilityRole="header" fontWeight="bold" {...props} />
  );
}
