import { type ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { CustomerColors } from '#/theme/CustomerColors';
import { replacePlaceholders } from '#/utils/text/masks';
import { CustomCheckBox } from '../inputs/CustomCheckBox';
import { CustomText } from '../basics/CustomText';
import { openSheet, type SheetProps } from '../sheets/openSheet';
import { Sheet } from '../sheets/Sheet';
import { themedStyles } from '../styles/themedStyles';

export interface AgreementProps {
  /** What the terms are about, such as a service; part of the label. */
  readonly labelSubject?: string;
  readonly agreementText?: string;
  readonly onCheckboxChange?: (value: boolean) => void;
}

interface TermsProps extends SheetProps {
  readonly text?: string;
}

const Terms = ({ sheet, text }: TermsProps): ReactNode => (
  <Sheet sheet={sheet} title={i18n.agreementComponent.termsAndConditions}>
    <CustomText>{text}</CustomText>
  </Sheet>
);

/** A box that the customer ticks to accept the terms, with a link that shows them. */
export function Agreement({ labelSubject, agreementText, onCheckboxChange }: AgreementProps): ReactNode {
  const { prefix, postfix } = i18n.agreementComponent;
  const label = replacePlaceholders(prefix, labelSubject ? ` ${labelSubject}` : '');
  return (
    <View style={styles.line}>
      <CustomCheckBox
        accessibilityLabel={label}
        onChangeCheckBoxValue={(value) => onCheckboxChange?.(value)}
      />
      <View style={styles.texts}>
        <CustomText
          kind="note"
          accessibilityRole="link"
          onPress={() => openSheet(Terms, { text: agreementText })}
          style={styles.link}
        >
          {label}
        </CustomText>
        {postfix ? <CustomText kind="note">{postfix}</CustomText> : null}
      </View>
    </View>
  );
}

const styles = themedStyles(() => ({
  line: {
    width: '100%',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
  },
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 5 },
  link: { paddingVertical: 7, color: CustomerColors.primaryShade },
}));
