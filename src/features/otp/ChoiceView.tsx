import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { ActionList, CustomText, ScreenView } from '#/kit/ui';
import type { ActionListItem } from '#/ui/sheets/ActionList';
import { themedStyles } from '#/ui/styles/themedStyles';

interface ChoiceViewProps {
  readonly text: string;
  readonly choices: readonly ActionListItem[];
}

/** A step in which the customer chooses how to continue with the activation of one-time passwords. */
export const ChoiceView = ({ text, choices }: ChoiceViewProps): ReactNode => (
  <ScreenView>
    <ScrollView>
      <CustomText style={styles.text}>{text}</CustomText>
      <ActionList useArrow actionList={choices} />
    </ScrollView>
  </ScreenView>
);

const styles = themedStyles(() => ({
  text: { marginVertical: 10 },
}));
