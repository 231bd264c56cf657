import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { ActionList, BaseScreen, ScreenView } from '#/kit/ui';
import { Icons } from '#/theme/Icons';

const { type, depositWithIban } = ScreensName.calculateIban;

/** The menu for converting account numbers: to an IBAN, or from an IBAN to a deposit number. */
export class CalculateIbanMenu extends BaseScreen {
  override render(): ReactNode {
    const { calculateNumIban, descriptionNumIban, calculateNumDeposit, descriptionDepositWithIban } =
      i18n.listCalculate;
    return (
      <ScreenView>
        <ScrollView>
          <ActionList
            useArrow
            actionList={[
              {
                icon: Icons.menuIcons.calculateIban?.V1,
                text: calculateNumIban,
                description: descriptionNumIban,
                onPress: () => this.navigateTo({ screenName: type, title: calculateNumIban }),
              },
              {
                icon: Icons.menuIcons.deposit?.V1,
                text: calculateNumDeposit,
                description: descriptionDepositWithIban,
                onPress: () => this.navigateTo({ screenName: depositWithIban, title: calculateNumDeposit }),
              },
            ]}
          />
        </ScrollView>
      </ScreenView>
    );
  }
}
