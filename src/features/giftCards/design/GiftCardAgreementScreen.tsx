import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, ScreenView } from '#/kit/ui';
import { AgreementView } from '../AgreementView';

/** The terms for virtual gift cards. */
export class GiftCardAgreementScreen extends BaseScreen {
  private readonly agree = (): void =>
    this.navigateTo({ screenName: ScreensName.newGiftCard.chooseTemplate, title: this.props.title });

  override render(): ReactNode {
    const { agree, back } = i18n.general;
    return (
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[
          { text: agree, onPress: this.agree },
          { text: back, style: 'secondary', onPress: () => this.navigationPop() },
        ]}
      >
        <AgreementView text={i18n.giftCard.agreement.description} />
      </ScreenView>
    );
  }
}
