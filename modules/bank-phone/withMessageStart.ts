import type { ExpoConfig } from 'expo/config';
import { withAppDelegate } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce';

const LAUNCH =
  / {4}return super\.application\(application, didFinishLaunchingWithOptions: launchOptions\)\n {2}\}\n/;

/** Not at the launch itself: React learns only at its start which link has opened the app. */
const MESSAGE = `
    // The message follows below. Told here too, it would count as read as soon as the first of the two is.
    let options = launchOptions?.filter { $0.key.rawValue != "UIApplicationLaunchOptionsRemoteNotificationKey" }
    return super.application(application, didFinishLaunchingWithOptions: options)
  }

  // A scene starts React, and a silent message that wakes the closed app connects none: nobody would read it.
  public override func application(
    _ application: UIApplication,
    didReceiveRemoteNotification userInfo: [AnyHashable: Any],
    fetchCompletionHandler completionHandler: @escaping (UIBackgroundFetchResult) -> Void
  ) {
    if let factory = reactNativeFactory {
      // Does nothing once React runs, and the scene takes over what runs here.
      factory.rootViewFactory.initializeReactHost(
        launchOptions: nil,
        bundleConfiguration: factory.bundleConfiguration,
        devMenuConfiguration: factory.devMenuConfiguration ?? RCTDevMenuConfiguration()
      )
    }
    super.application(application, didReceiveRemoteNotification: userInfo, fetchCompletionHandler: completionHandler)
  }
`;

/** Lets silent messages reach an iPhone's closed app. */
export const withMessageStart = (config: ExpoConfig): ExpoConfig =>
  withAppDelegate(config, (project) => {
    const { contents } = project.modResults;
    if (!contents.includes(MESSAGE)) {
      project.modResults.contents = replaceOnce(contents, LAUNCH, MESSAGE);
    }
    return project;
  });
