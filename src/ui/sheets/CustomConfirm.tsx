import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import { i18n } from '#/i18n';
import { Binding } from '../basics/Binding';
import { CustomText } from '../basics/CustomText';
import { Title } from '../basics/Title';
import type { SheetProps } from './openSheet';
import { Sheet } from './Sheet';
import { SheetButtons } from './SheetButtons';

export interface CustomConfirmProps extends SheetProps {
  readonly confirmTitle?: string;
  readonly confirmIcon?: ImageSourcePropType;
  /** The question is shown in bold, the details below it. */
  readonly confirmDescription: readonly [question: string, details?: string];
  /** Titles of the two buttons, where "Yes" and "No" aren't clear enough. */
  readonly answers?: readonly [confirm: string, cancel: string];
  /** Marks an action that can't be undone. */
  readonly isDanger?: boolean;
  /** If it returns a promise, the sheet shows a spinner until that settles, and then closes. */
  readonly onConfirm: () => void | Promise<void>;
}

/** Asks the customer a question that he answers with yes or no. */
export function CustomConfirm({
  sheet,
  confirmTitle,
  confirmIcon,
  confirmDescription: [question, details],
  answers: [yes, no] = [i18n.general.yes, i18n.general.no],
  isDanger,
  onConfirm,
}: CustomConfirmProps): ReactNode {
  const [isBusy, setBusy] = useState(false);

  const confirm = async (): Promise<void> => {
    if (isBusy) return;
    setBusy(true);
    try {
      await onConfirm();
    } finally {
      sheet.close();
    }
  };

  return (
    <Sheet
      sheet={sheet}
      title={confirmTitle}
      label={confirmTitle ?? question}
      loading={isBusy}
      buttons={
        <SheetButtons
          title={yes}
          onPress={() => void confirm()}
          isDanger={isDanger}
          secondTitle={no}
          onSecondPress={sheet.dismiss}
        />
      }
    >
      <Binding />
      {confirmIcon && <Image source={confirmIcon} resizeMode="contain" style={styles.image} />}
      <Title style={styles.question}>{question}</Title>
      <CustomText style={styles.details}>{details}</CustomText>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  image: { width: 100, height: 100, alignSelf: 'center', marginBottom: 20 },
  question: { marginBottom: 15, textAlign: 'center' },
  details: { marginHorizontal: 10, marginBottom: 25, lineHeight: 25, textAlign: 'center' },
});
