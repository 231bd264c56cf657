import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

export interface CoverableProps {
  readonly isCovered: boolean;
  readonly style: ViewStyle;
  readonly children: ReactNode;
}

/** What lies under a sheet or an alert is out of reach for readers too. */
export const Coverable = ({ isCovered, style, children }: CoverableProps): ReactNode => (
  <View
    style={style}
    accessibilityElementsHidden={isCovered}
    importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
  >
    {children}
  </View>
);
