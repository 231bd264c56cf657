import { createRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { System } from '#/app/System';
import { i18n } from '#/i18n';
import { BaseScreen, ErrorMessage, ScreenView, Waiting } from '#/kit/ui';
import { GeneralUtils, WidgetUtils } from '#/kit/utils';
import { WebViewComponent } from './WebViewComponent';

interface State {
  readonly jwt?: string;
  readonly error: boolean;
}

/** Shows the store in which customers find more widgets, a web page of the store's provider. */
export class WidgetStoreScreen extends BaseScreen<object, State> {
  override state: State = { error: false };

  private readonly page = createRef<WebViewComponent>();
  private readonly store = System.getInstance().mivoServerConfigs.widgetStore;

  override onShow(): void {
    this.page.current?.onShow();
  }

  override componentDidMount(): void {
    void this.getWidgetSSoToken();
  }

  getWidgetSSoToken = async (): Promise<void> => {
    this.setState({ jwt: undefined, error: false });
    try {
      this.setState({ jwt: await WidgetUtils.getWidgetJWTToken(this.store.clientId ?? '') });
    } catch {
      this.setState({ error: true });
    }
  };

  private renderStore(): ReactNode {
    const { jwt, error } = this.state;
    if (error) {
      return (
        <ErrorMessage
          title={`${i18n.general.error} !`}
          message={i18n.general.sectionUnavailable}
          onTrayAgainPress={this.getWidgetSSoToken}
          style={styles.middle}
        />
      );
    }
    if (!jwt) return <Waiting width={60} height={40} />;
    return (
      <WebViewComponent
        ref={this.page}
        title={i18n.drawer.widgetStore}
        uri={{ uri: this.store.url ?? '', form: { ssoJwt: jwt } }}
        isInFront={() => GeneralUtils.getCurrentScreen() === this}
        onError={() => this.setState({ error: true })}
      />
    );
  }

  override render(): ReactNode {
    const { jwt, error } = this.state;
    return (
      <ScreenView
        title={i18n.drawer.widgetStore}
        paddingHorizontal={0}
        // The web views of iPhones make room for the keyboard themselves.
        useKeyboardAvoidingView={false}
        footerButtons={
          jwt && !error
            ? [{ text: i18n.homeScreen.backToHomeScreen, onPress: () => this.resetToHomeScreen() }]
            : undefined
        }
      >
        {this.renderStore()}
      </ScreenView>
    );
  }
}

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
