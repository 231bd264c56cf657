import type { ExpoConfig } from 'expo/config';
import { withAppDelegate } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce';

const LAUNCH =
  / {4}return super\.application\(application, didFinishLaunchingWithOptions: launchOptions\)\n {2}\}\n/;

/**
 * Starts React when a silent push message wakes the closed app. React isn't started at every launch, because it learns
 * only at its start which link has opened the app.
 */
const MESSAGE = `
    // iOS delivers the push message again below. Passed on here too, it would count as read after the first of the two.
    let options = launchOptions?.filter { $0.key.rawValue != "UIApplicationLaunchOptionsRemoteNotificationKey" }
    return super.application(application, didFinishLaunchingWithOptions: options)
  }

  // React starts with the app's scene, but a silent message wakes the closed app without one. So React starts here.
  public override func application(
    _ application: UIApplication,
    didReceiveRemoteNotification userInfo: [AnyHashable: Any],
    fetchCompletionHandler completionHandler: @escaping (UIBackgroundFetchResult) -> Void
  ) {
    if let factory = reactNativeFactory {
      // Does nothing if React is running already. A scene that connects later uses this React.
      factory.rootViewFactory.initializeReactHost(
        launchOptions: nil,
        bundleConfiguration: factory.bundleConfiguration,
        devMenuConfiguration: factory.devMenuConfiguration ?? RCTDevMenuConfiguration()
      )
    }
    super.application(application, didReceiveRemoteNotification: userInfo, fetchCompletionHandler: completionHandler)
  }
`;

/** Lets silent push messages reach the app on an iPhone while it is closed. */
export const withMessageStart = (config: ExpoConfig): ExpoConfig =>
  withAppDelegate(config, (project) => {
    const { contents } = project.modResults;
    if (!contents.includes(MESSAGE)) {
      project.modResults.contents = replaceOnce(contents, LAUNCH, MESSAGE);
    }
    return project;
  });
