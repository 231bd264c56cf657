import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { CustomButton } from '#/ui/basics/CustomButton';
import { CustomButtonStyles } from '#/ui/basics/CustomButtonStyles';
import { CustomText } from '#/ui/basics/CustomText';
import { RadioList } from '#/ui/inputs/RadioList';
import { closeWith } from '#/ui/sheets/askInTurn';
import { openSheet, type SheetProps } from '#/ui/sheets/openSheet';
import { Sheet } from '#/ui/sheets/Sheet';
import { themedStyles } from '#/ui/styles/themedStyles';
import type { CertificateType } from './CertificateType';

interface CertificateChoiceProps {
  readonly text: string;
  readonly certificateList: readonly CertificateType[];
  readonly buttonTitle: string;
  readonly onSubmit: (certificate?: CertificateType) => void;
}

function CertificateChoice(props: CertificateChoiceProps): ReactNode {
  const { text, certificateList, buttonTitle, onSubmit } = props;
  const [selected, select] = useState(certificateList[0]);
  return (
    <View style={styles.choice}>
      <CustomText>{text}</CustomText>
      {certificateList.length > 1 && (
        <View accessibilityRole="radiogroup">
          {certificateList.map((certificate) => (
            <RadioList
              key={certificate}
              item={certificate}
              title={i18n.digitalSigning.certificatedType[certificate]}
              selected={certificate === selected}
              onItemPress={select}
            />
          ))}
        </View>
      )}
      <CustomButton
        title={buttonTitle}
        backgroundStyles={[CustomButtonStyles.primary, CustomButtonStyles.fullWidth]}
        onPress={() => onSubmit(selected)}
      />
    </View>
  );
}

interface Certificates {
  readonly certificateList: readonly CertificateType[];
}

interface CertificateSheetProps extends Certificates, SheetProps<CertificateType> {
  readonly title: string;
  readonly text: string;
  readonly buttonTitle: string;
  readonly draggable?: boolean;
}

const CertificateSheet = ({ sheet, title, draggable, ...choice }: CertificateSheetProps): ReactNode => (
  <Sheet sheet={sheet} title={title} draggable={draggable}>
    <CertificateChoice {...choice} onSubmit={sheet.close} />
  </Sheet>
);

/**
 * Tells the customer that an operation needs a certificate that this phone doesn't have yet. True if he wants to get
 * one.
 */
export async function showEnrollModal({ certificateList }: Certificates): Promise<boolean> {
  const [first] = certificateList;
  if (!first) return false;
  const { digitalSignIsNotActivated, digitalSignChoosingModalMessage, digitalSigningEnrollTitle } =
    i18n.digitalSigning;
  const certificate = await openSheet(CertificateSheet, {
    certificateList,
    title: digitalSigningEnrollTitle,
    text: certificateList.length > 1 ? digitalSignChoosingModalMessage : digitalSignIsNotActivated[first],
    buttonTitle: i18n.general.continue,
  }).answer;
  if (!certificate) return false;
  System.getInstance().screenScope?.navigateTo({
    screenName: ScreensName.digitalSigning.enrollment,
    passProps: { certificate },
  });
  return true;
}

/** Asks the customer which certificate should sign. Resolves with undefined if he cancels. */
export function showSignModal({
  certificateList,
  leaving,
}: Certificates & { readonly leaving?: AbortSignal }): Promise<CertificateType | undefined> {
  const sheet = openSheet(CertificateSheet, {
    certificateList,
    title: i18n.digitalSigning.digitalSigningSignTitle,
    text: i18n.digitalSigning.chooseOneCertificate,
    buttonTitle: i18n.general.confirm,
    draggable: false,
  });
  return closeWith(sheet, leaving).answer;
}

const styles = themedStyles(() => ({
  choice: { gap: 15 },
}));
