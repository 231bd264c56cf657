import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n, textOf } from '#/i18n';
import type { ChequeRelatedPerson } from '#/models/ChequeRelatedPerson';
import { Colors } from '#/theme/Colors';
import { CustomerColors } from '#/theme/CustomerColors';
import { Icons } from '#/theme/Icons';
import { describePersonId, isNaturalPerson } from '#/utils/cheques/chequePeople';
import { DateUtils } from '#/utils/dates/DateUtils';
import { cleanName } from '#/utils/text/cleanup';
import { CustomText } from '../basics/CustomText';
import { Icon } from '../basics/Icon';
import { SharedLine } from '../styles/sharedLine';
import { themedStyles } from '../styles/themedStyles';
import { CreditChip } from './CreditChip';

interface Props {
  readonly person: ChequeRelatedPerson;
  readonly isFirst: boolean;
  /** The central bank's rating of this person's cheques. */
  readonly credit?: string;
}

/** One of the people on a cheque, and whether he has accepted it. */
export function PersonRow({ person, isFirst, credit }: Props): ReactNode {
  const { name, signerId, acceptanceStatus, lastActionDate } = person;
  const texts = i18n.payCheque;
  const status = textOf(texts.acceptanceStatusList, acceptanceStatus);
  const lines = [
    describePersonId(person),
    status && `${texts.acceptanceStatus}: ${status}`,
    lastActionDate &&
      `${texts.lastActionDate}: ${DateUtils.toLocaleDate(lastActionDate, DateUtils.Formats.fullDate2)}`,
  ];
  const icon = isNaturalPerson(person) || signerId ? Icons.user : Icons.institution;
  return (
    <View style={styles.row}>
      <View style={styles.picture}>
        <Icon icon={icon} size={20} color={CustomerColors.primaryShade} resizable={false} />
      </View>
      <View accessible style={[styles.texts, !isFirst && styles.divided]}>
        {name ? <CustomText fontWeight="bold">{cleanName(name)}</CustomText> : null}
        {lines.map((line) =>
          line ? (
            <CustomText key={line} kind="note" quiet>
              {line}
            </CustomText>
          ) : null,
        )}
      </View>
      <CreditChip status={credit} />
    </View>
  );
}

const styles = themedStyles(() => ({
  row: { ...SharedLine.line, columnGap: 12 },
  picture: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: CustomerColors.primaryTint,
  },
  texts: { ...SharedLine.text, paddingVertical: 7 },
  divided: { borderTopWidth: 1, borderTopColor: Colors.divider },
}));
