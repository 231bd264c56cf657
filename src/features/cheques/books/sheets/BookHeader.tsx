import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomText, IconBox, LinkButton } from '#/kit/ui';
import { DateUtils } from '#/kit/utils';
import { Constants } from '#/theme/Constants';
import { Icons } from '#/theme/Icons';
import { wholeNumber } from '#/ui/styles/fittingSize';
import { themedStyles } from '#/ui/styles/themedStyles';

interface Props {
  readonly depositNumber: string;
  readonly issueDate: number;
  /** Opens the list of all books of this deposit. */
  readonly onManage?: () => void;
}

/**
 * How much narrower the space for the number is than a line inside a panel, in points. The icon and its gap take 50
 * away, but 30 are gained, since this header has no panel with padding.
 */
const BESIDE = 20;

/** Names the book whose sheets are listed below. */
export const BookHeader = ({ depositNumber, issueDate, onManage }: Props): ReactNode => (
  <View style={styles.header}>
    <Fact
      icon={Icons.menuIcons.deposit.V1}
      label={i18n.accountInfoScreen.deposit}
      value={`${Constants.LTR_CHAR}${depositNumber}`}
    />
    <Fact
      icon={Icons.date}
      label={i18n.cheque.bookIssueYear}
      value={DateUtils.toLocaleDate(issueDate, DateUtils.Formats.simpleDate5)}
    />
    {onManage && <LinkButton title={i18n.cheque.chequeBookManagement} leadsOn onPress={onManage} />}
  </View>
);

interface FactProps {
  readonly icon: string;
  readonly label: string;
  readonly value: string;
}

const Fact = ({ icon, label, value }: FactProps): ReactNode => (
  <View accessible style={styles.fact}>
    <IconBox icon={icon} />
    <View>
      <CustomText kind="caption" quiet>
        {label}
      </CustomText>
      <CustomText number fontWeight="bold" style={wholeNumber(value, 14, BESIDE)}>
        {value}
      </CustomText>
    </View>
  </View>
);

const styles = themedStyles(() => ({
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: 10,
    marginBottom: 15,
    marginHorizontal: Constants.viewPadding,
  },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 10 },
}));
