import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ScreensName } from '#/app/ScreensName';
import { i18n } from '#/i18n';
import { BaseScreen, CustomText, PanelContainer, ScreenView } from '#/kit/ui';
import { HintRowItem } from '#/ui/basics/HintRowItem';
import type { NewPackagesProps } from './NewPackagesProps';

/** What happens to the present package, and when money is taken again. */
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
      <ScreenView
        paddingHorizontal={0}
        footerButtons={[
          { text: i18n.general.agree, onPress: this.agree },
          { text: i18n.general.cancel, style: 'secondary', onPress: () => this.navigationPop() },
        ]}
      >
        <ScrollView contentContainerStyle={styles.content}>
          <PanelContainer hasShadow>
            <CustomText fontWeight="bold" style={styles.title}>
              {description}
            </CustomText>
            {Object.entries(rules).map(([name, rule]) => (
              <HintRowItem key={name} data={rule} />
            ))}
          </PanelContainer>
        </ScrollView>
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({
  content: { paddingTop: 10 },
  title: { marginBottom: 15, fontSize: 14, lineHeight: 24 },
});
