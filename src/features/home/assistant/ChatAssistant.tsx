import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomButton, CustomButtonStyles, CustomTextInput } from '#/kit/ui';
import { themedStyles } from '#/ui/styles/themedStyles';
import type { Command } from './command';
import { InputFrame } from './InputFrame';

interface ChatAssistantProps {
  /** Why the last command failed. */
  readonly error?: string;
  readonly isCompact: boolean;
  readonly text: string;
  readonly onChangeText: (text: string) => void;
  readonly processCommand: (command: Command) => void;
}

/** The assistant's input for written commands. */
export function ChatAssistant({
  error,
  isCompact,
  text,
  onChangeText,
  processCommand,
}: ChatAssistantProps): ReactNode {
  return (
    <InputFrame status={error ?? i18n.assistant.typing} isWrong={error !== undefined} isCompact={isCompact}>
      <View style={styles.fields}>
        <CustomTextInput
          placeholder={i18n.assistant.welcomeMsg}
          multiline
          returnKeyType="done"
          value={text}
          onChangeText={onChangeText}
        />
        <CustomButton
          title={i18n.general.confirm}
          disable={!text}
          backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
          onPress={() => processCommand({ text })}
        />
      </View>
    </InputFrame>
  );
}

const styles = themedStyles(() => ({ fields: { gap: 15 } }));
