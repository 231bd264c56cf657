import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CustomText } from '../basics/CustomText';
import { Loader } from '../basics/Loader';
import { themedStyles } from '../styles/themedStyles';
import type { SheetProps } from './openSheet';
import { Sheet } from './Sheet';

interface WaitingSheetProps extends SheetProps {
  readonly text: string;
}

/** Shows what the app is busy with. The customer can't close the sheet; whoever opened it must. */
export const WaitingSheet = ({ sheet, text }: WaitingSheetProps): ReactNode => (
  <Sheet sheet={sheet} label={text} draggable={false} padding={0}>
    <View style={styles.body}>
      <Loader loading width={60} height={60} />
      <CustomText accessibilityLiveRegion="polite" style={styles.text}>
        {text}
      </CustomText>
    </View>
  </Sheet>
);

const styles = themedStyles(() => ({
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 110,
    paddingHorizontal: 15,
    gap: 10,
  },
  text: { flexShrink: 1 },
}));
