import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, Icon, PanelContainer, ScreenView } from '#/kit/ui';
import { StringUtils } from '#/kit/utils';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { themedStyles } from '#/ui/styles/themedStyles';
import { getGeneratorName } from '#/utils/otp/getGeneratorName';

/** Tells whoever comes from the earlier product that his passwords have to be activated anew. */
export class OtpMigrationScreen extends BaseScreen {
  override render(): ReactNode {
    const { couldNotLoginActivateAgain } = i18n.otp.migrationScreen;
    return (
      <ScreenView
        title={getGeneratorName()}
        footerButtons={[
          {
            text: i18n.otp.authenticationScreen.login.activateAgain,
            onPress: () => this.navigateToOtpLoginScreen(),
          },
        ]}
      >
        <PanelContainer hasMargin={false} paddingVertical={30} style={styles.panel}>
          <Icon icon={Icons.warning} size={40} color={Colors.orange} />
          <CustomText style={styles.text}>
            {StringUtils.replacePlaceholders(couldNotLoginActivateAgain, getGeneratorName())}
          </CustomText>
        </PanelContainer>
      </ScreenView>
    );
  }
}

const styles = themedStyles(() => ({
  panel: { alignItems: 'center', gap: 20 },
  text: { fontSize: 14, lineHeight: 24, textAlign: 'center' },
}));
