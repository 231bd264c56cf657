import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { ActionList, BaseScreen, ScreenView } from '#/kit/ui';
import { Icons } from '#/theme/Icons';

const { withCard, withDeposit } = ScreensName.calculateIban;

/** The customer chooses whether to get the IBAN from a card number or from a deposit number. */
export class CalculateIbanType extends BaseScreen {
  override render(): ReactNode {
    const { calculateNumIban: title, calculateNumIbanWithDepositOrCard, card, deposit } = i18n.listCalculate;
    return (
      <ScreenView>
        <ScrollView>
          <ActionList
            useArrow
            actionList={[
              {
                icon: Icons.menuIcons.card?.V1,
                text: `${calculateNumIbanWithDepositOrCard} ${card}`,
                onPress: () => this.navigateTo({ screenName: withCard, title }),
              },
              {
                icon: Icons.menuIcons.deposit?.V1,
                text: `${calculateNumIbanWithDepositOrCard} ${deposit}`,
                onPress: () => this.navigateTo({ screenName: withDeposit, title }),
              },
            ]}
          />
        </ScrollView>
      </ScreenView>
    );
  }
}
