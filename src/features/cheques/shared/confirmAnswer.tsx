import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { ConfirmButtons, CustomText, openSheet, Sheet, type SheetProps } from '#/kit/ui';
import type { ChequeRecord } from '#/network/apis/DigitalChequeApi';
import { Constants } from '#/theme/Constants';
import { themedStyles } from '#/ui/styles/themedStyles';
import { ChequeSum } from './ChequeSum';

export interface Question {
  readonly title: string;
  readonly text: string;
  readonly confirm: string;
  readonly isRefusal?: boolean;
}

interface Props extends SheetProps<boolean> {
  readonly question: Question;
  readonly cheque: ChequeRecord;
}

const AnswerQuestion = ({
  sheet,
  question: { title, text, confirm, isRefusal },
  cheque,
}: Props): ReactNode => (
  <Sheet
    sheet={sheet}
    title={title}
    buttons={
      <ConfirmButtons
        sheet={sheet}
        binds
        title={confirm}
        isDanger={isRefusal}
        secondTitle={i18n.general.close}
      />
    }
  >
    <View style={styles.sum}>
      <ChequeSum cheque={cheque} />
    </View>
    <CustomText style={styles.text}>{text}</CustomText>
  </Sheet>
);

/** Asks the customer to confirm his answer, and shows the cheque once more. */
export const confirmAnswer = async (question: Question, cheque: ChequeRecord): Promise<boolean> =>
  (await openSheet(AnswerQuestion, { question, cheque }).answer) ?? false;

const styles = themedStyles(() => ({
  sum: { borderRadius: Constants.panelRadius, overflow: 'hidden' },
  text: { marginTop: 15, textAlign: 'center' },
}));
