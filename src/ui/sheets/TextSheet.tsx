import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText } from '../basics/CustomText';
import { openSheet, type SheetProps } from './openSheet';
import { Sheet } from './Sheet';

const TextSheet = ({ sheet, text }: SheetProps & { readonly text: ReactNode }): ReactNode => (
  <Sheet sheet={sheet} label={i18n.general.more}>
    <View style={{ minHeight: 100 }}>
      <CustomText>{text}</CustomText>
    </View>
  </Sheet>
);

/** Shows the whole of a text that is cut on the page. */
export const showText = (text: ReactNode): unknown => openSheet(TextSheet, { text });
