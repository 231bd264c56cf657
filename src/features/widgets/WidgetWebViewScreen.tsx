import { createRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { BaseScreen, ErrorMessage, ScreenView, Waiting } from '#/kit/ui';
import { GeneralUtils, WidgetUtils } from '#/kit/utils';
import { isNobodysNews } from '#/network/failures';
import { isDark } from '#/theme/displaySetting';
import { WebViewComponent } from './WebViewComponent';

interface WidgetWebViewProps {
  /** Where the widget's page begins. */
  readonly urlId: string;
  readonly clientId: string;
}

interface State {
  /** Proves to the page who its visitor is. */
  readonly jwt?: string;
  /** Links may have led to somebody else's. */
  readonly page: 'coming' | 'own' | 'foreign' | 'failed';
}

/** The page of a provider, which knows the customer without a login of its own. */
export class WidgetWebViewScreen extends BaseScreen<WidgetWebViewProps, State> {
  override state: State = { page: 'coming' };

  private readonly page = createRef<WebViewComponent>();
  private readonly widgetHasBackHandler =
    System.getInstance().mivoServerConfigs.widgetsWithBackHandler?.includes(this.props.clientId) === true;

  override onShow(): void {
    this.page.current?.onShow();
  }

  override componentDidMount(): void {
    void this.getWidgetJWTToken();
  }

  getWidgetJWTToken = async (): Promise<void> => {
    this.setState({ jwt: undefined, page: 'coming' });
    try {
      this.setState({ jwt: await WidgetUtils.getWidgetJWTToken(this.props.clientId) });
    } catch (error) {
      // Who has left meanwhile has nothing to be told. The alert leads home, where nobody may come after a logout.
      if (this.isClosed || isNobodysNews(error)) return;
      this.showAlert({
        title: i18n.general.error,
        message: i18n.general.sectionUnavailable,
        cancelable: false,
        buttons: [{ text: i18n.general.confirm, style: 'warning', onPress: () => this.resetToHomeScreen() }],
      });
    }
  };

  /** Phones also tell of the end of a load that has failed. */
  private readonly onPage = (isTrusted: boolean): void =>
    this.setState(({ page }) => (page === 'failed' ? null : { page: isTrusted ? 'own' : 'foreign' }));

  /** Until the widget's own page is there, nobody else would lead the customer back. */
  override onBackPress(): void {
    if (this.widgetHasBackHandler && this.state.page === 'own') this.page.current?.onBackPress();
    else this.navigationPop();
  }

  private renderPage(): ReactNode {
    const { jwt, page } = this.state;
    if (page === 'failed') {
      return (
        <ErrorMessage
          message={i18n.general.sectionUnavailable}
          onTrayAgainPress={this.getWidgetJWTToken}
          style={styles.middle}
        />
      );
    }
    if (!jwt) return <Waiting width={60} height={40} />;
    // As the providers' pages read it, also after a query of their own.
    const uri = `${this.props.urlId}?ssoJwt=${jwt}&isDarkTheme=${isDark()}`;
    return (
      <WebViewComponent
        ref={this.page}
        title={this.props.title ?? ''}
        uri={{ uri }}
        onPage={this.onPage}
        isInFront={() => GeneralUtils.getCurrentScreen() === this}
        onError={() => this.setState({ page: 'failed' })}
      />
    );
  }

  override render(): ReactNode {
    const { page } = this.state;
    const isAlone = this.widgetHasBackHandler && (page === 'coming' || page === 'own');
    return (
      <ScreenView paddingHorizontal={0} topBarVisible={!isAlone}>
        {this.renderPage()}
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
