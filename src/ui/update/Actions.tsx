import { memo, useState } from 'react';
import { Platform, View } from 'react-native';
import type { UpdateInfo } from '#/app/System';
import { i18n } from '#/i18n';
import { CustomButton } from '../basics/CustomButton';
import { CustomButtonStyles } from '../basics/CustomButtonStyles';
import { themedStyles } from '../styles/themedStyles';
import { getShownUpdate } from './shownUpdate';

interface ActionsProps {
  readonly isUpdating: boolean;
  readonly isModal: boolean;
  readonly onIgnore?: () => void;
  readonly onCancel: () => void;
  readonly onSuccess: () => void;
}

interface Choice {
  readonly title: string;
  readonly onPress?: () => void;
  readonly look: 'primary' | 'secondary';
}

function findChoices(update: UpdateInfo | undefined, props: ActionsProps): readonly Choice[] {
  const { isModal, onIgnore } = props;
  const { general, update: texts } = i18n;
  if (props.isUpdating) return [{ title: general.cancel, onPress: props.onCancel, look: 'secondary' }];
  if (!update?.link) return isModal ? [{ title: texts.ok, onPress: onIgnore, look: 'primary' }] : [];
  const start: Choice = { title: texts.update, onPress: props.onSuccess, look: 'primary' };
  if (!update.forceUpdate) {
    return [start, { title: isModal ? texts.notNow : general.back, onPress: onIgnore, look: 'secondary' }];
  }
  // Only Android lets an app close itself.
  return Platform.OS === 'android'
    ? [start, { title: general.closeApplication, onPress: onIgnore, look: 'secondary' }]
    : [start];
}

export const Actions = memo((props: ActionsProps) => {
  const [update] = useState(getShownUpdate);
  return (
    <View style={styles.actions}>
      {findChoices(update, props).map(({ title, onPress, look }) => (
        <CustomButton
          key={title}
          title={title}
          onPress={onPress}
          backgroundStyles={[CustomButtonStyles[look], styles.button]}
          textStyles={look === 'primary' ? CustomButtonStyles.textPrimary : CustomButtonStyles.textSecondary}
        />
      ))}
    </View>
  );
});
Actions.displayName = 'Actions';

const styles = themedStyles(() => ({
  actions: { width: '88%', gap: 10 },
  button: { height: 50, margin: 0 },
}));
