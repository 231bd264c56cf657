import { type ReactNode, useContext, useEffect } from 'react';
import { TitleChangeContext, TitleContext } from '#/platform/navigation/TitleContext';
import { CustomText, type CustomTextProps } from './CustomText';

/** What a screen or a sheet is called. Readers are led here when it has come up. */
export function Title(props: CustomTextProps): ReactNode {
  const reportChange = useContext(TitleChangeContext);
  const words = String(props.children);
  useEffect(() => reportChange?.(), [words, reportChange]);
  return (
    <CustomText ref={useContext(TitleContext)} accessibilityRole="header" fontWeight="bold" {...props} />
  );
}
