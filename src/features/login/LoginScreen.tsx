import type { ReactNode } from 'react';
import { AppConfiguration } from '#/app/AppConfiguration';
import { i18n } from '#/i18n';
import { getConnection } from '#/platform/connectivity';
import { ErrorMessage } from '#/ui/ErrorMessage';
import { Loader } from '#/ui/Loader';
import { UpdateUtils } from '#/utils/UpdateUtils';
import { LoginScreen2 } from './LoginScreen2';

interface State {
  readonly progress: 'loading' | 'ready' | 'offline' | 'failed';
}

/** The login of templates V1 and V2, whose splash leaves the bank's configuration to it. */
export class LoginScreen extends LoginScreen2<State> {
  override state: State = { progress: 'loading' };

  override componentDidMount(): void {
    super.componentDidMount();
    void this.getConfigs();
  }

  private getConfigs = async (): Promise<void> => {
    this.setState({ progress: 'loading' });
    const { connected } = await getConnection().catch(() => ({ connected: false }));
    if (!connected) {
      this.setState({ progress: 'offline' });
      return;
    }
    AppConfiguration.initServerConfigsAndPermissions()
      .then(this.openForm)
      .catch(() => this.setState({ progress: 'failed' }));
  };

  private openForm = async (): Promise<void> => {
    const update = UpdateUtils.getFromModel();
    if (!update?.forceUpdate) {
      this.setState({ progress: 'ready' });
      return;
    }
    // No form behind this sheet: the bank has not even sent its configuration.
    const { UpdateModal } = await import('#/ui/UpdateModal');
    new UpdateModal({}).showUpdateModal(update);
  };

  protected override renderForm(): ReactNode {
    const { progress } = this.state;
    if (progress === 'ready') return super.renderForm();
    if (progress === 'loading') return <Loader loading />;
    const message = progress === 'offline' ? i18n.exceptions.noConnection : i18n.messages.tryAgainLater;
    return <ErrorMessage message={message} onTrayAgainPress={() => void this.getConfigs()} />;
  }
}
