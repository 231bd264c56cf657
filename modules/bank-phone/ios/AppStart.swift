import ExpoModulesCore
import MetricKit

/// What must be in place before the first screen is drawn.
public class AppStart: ExpoAppDelegateSubscriber {
  public func subscriberDidRegister() {
    chooseFirstDirection()
    // The system would write the bank's answers to the disk, each beside the cookie of its session.
    URLCache.shared = URLCache(memoryCapacity: 4_000_000, diskCapacity: 0)
  }

  public func application(
    _ application: UIApplication,
    didFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]? = nil
  ) -> Bool {
    MXMetricManager.shared.add(CrashNote.shared)
    return true
  }

  /// React learns of a link only when the link starts it, or when the app's window is there already. A silent message may
  /// have started it before, without a window. Whoever else tells React of links finds out that this one is told.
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

  /// Screens are laid out from the side that the app has chosen at its last start; before the first one the build
  /// chooses. React reads these two settings.
  private func chooseFirstDirection() {
    let isRTL = Bundle.main.object(forInfoDictionaryKey: "StartsFromTheRight") as? Bool ?? false
    UserDefaults.standard.register(defaults: [
      "RCTI18nUtil_allowRTL": isRTL,
      "RCTI18nUtil_forceRTL": isRTL
    ])
  }
}
