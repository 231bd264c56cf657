import { Component } from 'react';
import type { AlertOptions, Refusals } from '#/app/CurrentScreen';
import { ScreensName } from '#/app/ScreensName';
import { i18n, type TextGroup } from '#/i18n';
import { logOutBeforeEnd } from '#/network/logout';
import { SessionManager } from '#/network/SessionManager';
import { exitApp } from '#/platform/appLife';
import type { Subscription } from '#/platform/emitter';
import { Navigation } from '#/platform/navigation';
import { HostContext } from '#/platform/navigation/HostContext';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { closeModal } from '#/utils/events/sheetEvents';
import { listenToTopics, publish, type TopicMessage } from '#/utils/events/topicBus';
import {
  forgetMistake,
  showError,
  showFailure,
  showInfo,
  showMistake,
  showSuccess,
  showWarning,
} from '../overlays/notices';
import { openAlert } from '../overlays/openAlert';
import { OverlayOptions } from '../overlays/overlayOptions';

export { closeModal, publish };
export type { AlertOptions, TopicMessage };

const LOADING_ID = 'loadingOverlay';

/** Components that wait for the bank. While there is one, a veil covers the app. */
const waiting = new Set<object>();

/** What every component can do without knowing the navigation layer: notices, alerts, topics. */
export class BaseComponent<P = object, S = object> extends Component<P, S> {
  static override contextType: typeof Component.contextType = HostContext;

  /** The navigation layer's id of this component; unset for those it doesn't know. */
  currentComponentId?: string;
  /** Whether the component is gone: an answer that comes now has nothing to change or to say here. */
  protected isClosed = false;
  private subscriptions: Subscription[] = [];

  /** Whether the customer has closed this page or gone on from it: a notice now would seem to be about the next. */
  protected get hasLeft(): boolean {
    const host: unknown = this.context;
    return this.isClosed || (typeof host === 'string' && Navigation.isBehind(host));
  }

  constructor(props: P) {
    super(props);
    const { componentId } = props as { componentId?: unknown };
    if (typeof componentId === 'string' && componentId) this.currentComponentId = componentId;
    this.followLife();
  }

  /** Notes when the component comes and goes. A subclass's own lifecycle methods need not call the base. */
  private followLife(): void {
    const { componentDidMount: didMount, componentWillUnmount: willUnmount } = this;
    this.componentDidMount = () => {
      this.isClosed = false;
      didMount?.call(this);
    };
    this.componentWillUnmount = () => {
      this.isClosed = true;
      this.unsubscribe();
      this.liftVeil();
      willUnmount?.call(this);
    };
  }

  /** Calls the handler for every later message on these topics, until `unsubscribe` or the component's end. */
  subscribe<T = unknown>(topics: readonly string[], handler: (message: TopicMessage<T>) => void): void {
    this.subscriptions.push(listenToTopics(topics, handler));
  }

  unsubscribe(): void {
    for (const subscription of this.subscriptions.splice(0)) subscription.remove();
  }

  showInfo(title?: string, message?: string): void {
    showInfo(title, message);
  }

  showSuccess(title?: string, message?: string): void {
    showSuccess(title, message);
  }

  showWarning(title?: string, message?: string): void {
    showWarning(title, message);
  }

  showError(title?: string, message?: string): void {
    showError(title, message);
  }

  /** For what the customer has to put right; the field is named by its label, unless it only lacks something. */
  showMistake(text: string, fieldName?: string): void {
    showMistake(text, fieldName);
  }

  /**
   * For what a question to the bank has failed with, as long as the customer is there; the feature's own section of
   * texts wins over the general one. Why nothing was changed he must hear anywhere: by `showFailure` of the notices.
   */
  showFailure(error: unknown, section?: TextGroup): void {
    if (!this.hasLeft) showFailure(error, section);
  }

  showAlert(options: AlertOptions): void {
    openAlert(options, this.currentComponentId);
  }

  showOverLayLoading(): void {
    void Navigation.showOverlay({
      id: LOADING_ID,
      name: ScreensName.overlays.loading,
      passProps: {},
      options: OverlayOptions.loading(),
    });
  }

  hideOverlayLoading(): void {
    void Navigation.dismissOverlay(LOADING_ID);
  }

  /**
   * Covers the app until the bank has answered. Without an answer the customer has read why: in this section's
   * words, or as the caller tells him. Whoever has left hears nothing and sees the app, and a second press asks
   * nothing.
   */
  async veil<Answer>(ask: () => Promise<Answer>, refusals?: Refusals): Promise<Answer | undefined> {
    if (waiting.has(this)) return undefined;
    waiting.add(this);
    // A notice about the try before would stand above the veil and read like the new answer.
    forgetMistake();
    this.showOverLayLoading();
    try {
      const answer = await ask();
      return this.isClosed ? undefined : answer;
    } catch (error) {
      if (this.isClosed) return undefined;
      if (typeof refusals === 'function') refusals(error);
      else this.showFailure(error, refusals);
      return undefined;
    } finally {
      this.liftVeil();
    }
  }

  private liftVeil(): void {
    if (waiting.delete(this) && waiting.size === 0) this.hideOverlayLoading();
  }

  /** Ends the session and the app, without asking. No account stays on screen, however the phone ends its apps. */
  exitApp(): void {
    const isOver = logOutBeforeEnd();
    GeneralUtils.getCurrentScreen()?.logoutAndResetToLoginScreen();
    SessionManager.clearData();
    void isOver.then(exitApp);
  }

  confirmAppExit(): void {
    this.showAlert({
      title: i18n.login.exitAppAlertTitle,
      message: i18n.login.areYouSure,
      cancelable: true,
      buttons: [
        { text: i18n.general.yes, style: 'danger', onPress: () => this.exitApp() },
        { text: i18n.general.no },
      ],
    });
  }
}
