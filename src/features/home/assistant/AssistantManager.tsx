import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Loader, Sheet, type SheetProps } from '#/kit/ui';
import { GeneralUtils, Services } from '#/kit/utils';
import type { AssistantResponse } from '#/network/services/everydayServices';
import { themedStyles } from '#/ui/styles/themedStyles';
import type { AssistantType } from './AssistantUtils';
import { Balance } from './Balance';
import { ChatAssistant } from './ChatAssistant';
import { type Command, findGap, isNameless, isUnderstood } from './command';
import { Hints } from './Hints';
import { InputFrame } from './InputFrame';
import { Invoice } from './Invoice';
import { openTransfer, Transfer } from './Transfer';
import { VoiceAssistant } from './VoiceAssistant';

interface AssistantManagerProps extends SheetProps {
  readonly type: AssistantType;
}

type Step =
  | { readonly name: 'GET_COMMAND'; readonly error?: string }
  | { readonly name: 'PROCESSING' }
  | { readonly name: 'CONFIRMING'; readonly response: AssistantResponse };

const RESULTS = { TRANSFER: Transfer, INVOICE: Invoice, BALANCE: Balance } as const;

/** Takes a command, sends it to the bank and lets the customer confirm which account he means. */
export function AssistantManager({ sheet, type }: AssistantManagerProps): ReactNode {
  const [step, setStep] = useState<Step>({ name: 'GET_COMMAND' });
  const [isCompact, setCompact] = useState(false);
  /** Kept here, so that the customer can correct his text after a command has failed. */
  const [text, setText] = useState('');
  const isVoice = type === 'VOICE_ASSISTANT';
  const { recordFailed, textFailed, pleaseWait, welcomeMsg } = i18n.assistant;

  const processCommand = async (command: Command): Promise<void> => {
    setStep({ name: 'PROCESSING' });
    const response = await Services.assistantGenerateCommand(command).then(
      ({ data }) => data,
      () => undefined,
    );
    if (!sheet.isOpen) return;
    if (!isUnderstood(response)) {
      setStep({ name: 'GET_COMMAND', error: isVoice ? recordFailed : textFailed });
      return;
    }
    const [destination, ...others] = response.destinations ?? [];
    const gap = findGap(response);
    if (!gap && destination && !others.length && isNameless(destination)) {
      sheet.dismiss();
      openTransfer(response, destination);
      return;
    }
    setStep(gap ? { name: 'GET_COMMAND', error: gap } : { name: 'CONFIRMING', response });
    setCompact(false);
  };

  const renderStep = (): ReactNode => {
    if (step.name === 'CONFIRMING') {
      const Result = RESULTS[step.response.commandType];
      return <Result sheet={sheet} response={step.response} retry={() => setStep({ name: 'GET_COMMAND' })} />;
    }
    const input = {
      error: step.name === 'GET_COMMAND' ? step.error : undefined,
      isCompact,
      processCommand: (command: Command) => void processCommand(command),
    };
    return (
      <>
        {step.name === 'PROCESSING' ? (
          <InputFrame status={pleaseWait} isCompact={isCompact}>
            <View style={styles.waiting}>
              <Loader loading width={120} height={120} />
            </View>
          </InputFrame>
        ) : isVoice ? (
          <VoiceAssistant {...input} />
        ) : (
          <ChatAssistant {...input} text={text} onChangeText={setText} />
        )}
        <Hints isWhole={isCompact} onShowAll={() => setCompact(true)} />
      </>
    );
  };

  return (
    <Sheet sheet={sheet} label={welcomeMsg}>
      <View style={styles.content}>{renderStep()}</View>
    </Sheet>
  );
}

const LEAST_HEIGHT = 430;

const styles = themedStyles(() => ({
  content: { minHeight: Math.max(LEAST_HEIGHT, 0.65 * GeneralUtils.getContainerHeight()), gap: 20 },
  waiting: { height: 200, alignItems: 'center', justifyContent: 'center' },
}));
