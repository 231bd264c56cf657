import ExpoModulesCore
import MetricKit

/// Sets up what must be ready before the first screen is drawn.
public class AppStart: ExpoAppDelegateSubscriber {
  public func subscriberDidRegister() {
    chooseFirstDirection()
    // iOS would write the bank's answers to the phone's storage, each with the cookie of its session.
    URLCache.shared = URLCache(memoryCapacity: 4_000_000, diskCapacity: 0)
  }

  public func application(
    _ application: UIApplication,
    didFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]? = nil
  ) -> Bool {
    MXMetricManager.shared.add(CrashNote.shared)
    return true
  }

  /// Tells React of a link that opens the app. React itself notices a link only if the link starts React, or if the app
  /// has a window already. But a silent push message may have started React without a window. Expo sees this notification
  /// too, and doesn't send another one to React.
  public func application(
    _ app: UIApplication,
    open url: URL,
    options: [UIApplication.OpenURLOptionsKey: Any] = [:]
  ) -> Bool {
    NotificationCenter.default.post(
      name: Notification.Name("RCTOpenURLNotification"),
      object: nil,
      userInfo: ["url": url.absoluteString]
    )
    return true
  }

  /// Sets the layout direction for the app's first start, as the build wants it. React reads these two settings; later
  /// starts use what the app has chosen the last time.
  private func chooseFirstDirection() {
    let isRTL = Bundle.main.object(forInfoDictionaryKey: "StartsFromTheRight") as? Bool ?? false
    UserDefaults.standard.register(defaults: [
      "RCTI18nUtil_allowRTL": isRTL,
      "RCTI18nUtil_forceRTL": isRTL
    ])
  }
}
