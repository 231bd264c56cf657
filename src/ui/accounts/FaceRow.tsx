import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';

/**
 * A row of a card or deposit. Its buttons are higher than the row: without `collapsable`, screen readers on phones would
 * read them among the texts of the next row.
 */
export const FaceRow = (props: ViewProps): ReactNode => <View collapsable={false} {...props} />;
