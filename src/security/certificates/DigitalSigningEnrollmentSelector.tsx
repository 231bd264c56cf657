import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { CustomerColors } from '#/theme/CustomerColors';
import { Badge } from '#/ui/basics/Badge';
import { BaseScreen } from '#/ui/base/BaseScreen';
import { CustomText } from '#/ui/basics/CustomText';
import { ForwardIcon } from '#/ui/basics/ForwardIcon';
import { ListRowContainer } from '#/ui/lists/ListRowContainer';
import { ScreenView } from '#/ui/screen/ScreenView';
import { Waiting } from '#/ui/basics/Waiting';
import { SharedLine } from '#/ui/styles/sharedLine';
import { themedStyles } from '#/ui/styles/themedStyles';
import { Tones } from '#/ui/styles/tones';
import { type CertificateType, isCertificateType } from './CertificateType';
import { DigitalSigningUtils } from './DigitalSigningUtils';

interface State {
  readonly loading: boolean;
  readonly rows: readonly { readonly certificate: CertificateType; readonly isEnrolled: boolean }[];
}

/** Lists the certificates that a customer can have, and which of them are on this phone. */
export class DigitalSigningEnrollmentSelector extends BaseScreen<object, State> {
  override state: State = { loading: true, rows: [] };

  override onShow(): void {
    void this.load();
  }

  private async load(): Promise<void> {
    const { supportedCertificates } = System.getInstance().mivoServerConfigs.lumora;
    const supported = supportedCertificates.filter(isCertificateType);
    try {
      const enrolled = await DigitalSigningUtils.getEnrolledCertificates(supported);
      this.setState({
        rows: supported.map((certificate) => ({ certificate, isEnrolled: enrolled.includes(certificate) })),
      });
    } catch {
      // If loading fails, keep the rows from before. If there are none, the screen shows an error.
    }
    this.setState({ loading: false });
  }

  private enroll(certificate: CertificateType): void {
    this.navigateTo({
      screenName: ScreensName.digitalSigning.enrollment,
      title: i18n.digitalSigning.digitalSigningSignTitle,
      passProps: { certificate },
    });
  }

  private readonly renderRow = ({ certificate, isEnrolled }: State['rows'][number]): ReactNode => (
    <ListRowContainer key={certificate} touchable={!isEnrolled} onPress={() => this.enroll(certificate)}>
      <View style={styles.row}>
        <CustomText fontWeight="bold" style={[styles.name, isEnrolled && styles.enrolled]}>
          {i18n.digitalSigning.certificateNames[certificate]}
        </CustomText>
        {isEnrolled ? (
          <Badge type="success" text={i18n.digitalSigning.registered} />
        ) : (
          <View style={styles.command}>
            <CustomText kind="note" style={styles.link}>
              {i18n.digitalSigning.registerCommand}
            </CustomText>
            <ForwardIcon size={16} color={CustomerColors.primaryShade} />
          </View>
        )}
      </View>
    </ListRowContainer>
  );

  override render(): ReactNode {
    const { loading, rows } = this.state;
    const { digitalSigningSignTitle, digitalSignatureHintText, errors } = i18n.digitalSigning;
    return (
      <ScreenView title={digitalSigningSignTitle}>
        {loading ? (
          <Waiting />
        ) : (
          <ScrollView contentContainerStyle={styles.content}>
            <CustomText style={styles.hint}>
              {rows.length ? digitalSignatureHintText : errors.general}
            </CustomText>
            {rows.map(this.renderRow)}
          </ScrollView>
        )}
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  content: { paddingBottom: 15 },
  hint: { marginBottom: 15 },
  row: { flex: 1, ...SharedLine.line },
  name: SharedLine.text,
  command: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  enrolled: { color: Tones.quiet },
  link: { color: CustomerColors.primaryShade },
}));
