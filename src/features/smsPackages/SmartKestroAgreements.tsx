import type { ReactNode } from 'react';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, TermsPage } from '#/kit/ui';
import type { NewPackagesProps } from './NewPackagesProps';

/** The terms of a new SMS package: what happens to the present package, and when the next payment is due. */
export class SmartKestroAgreements extends BaseScreen<NewPackagesProps> {
  private readonly agree = (): void => {
    const { packages, current } = this.props;
    this.navigateTo({
      screenName: ScreensName.smartKestro.smartKestroSelectNewPackage,
      title: i18n.notificationCenter.smartKestro.selectNewPackage,
      passProps: { packages, current },
    });
  };

  override render(): ReactNode {
    const { description, rules } = i18n.notificationCenter.smartKestro.agreements;
    return (
      <TermsPage
        onAgree={this.agree}
        onCancel={() => this.navigationPop()}
        heading={description}
        terms={Object.values(rules)}
      />
    );
  }
}
