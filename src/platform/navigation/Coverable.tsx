import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';

export interface CoverableProps extends ViewProps {
  readonly isCovered: boolean;
  readonly children: ReactNode;
}

/** What lies under a sheet, an alert or a veil is out of reach for readers too. */
export const Coverable = ({ isCovered, children, ...rest }: CoverableProps): ReactNode => (
  <View
    {...rest}
    accessibilityElementsHidden={isCovered}
    importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
  >
    {children}
  </View>
);
