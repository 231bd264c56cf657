import MetricKit

/// The description of the last crash, kept until it was sent to the bank. iOS hands it over at the next start.
final class CrashNote: NSObject, MXMetricManagerSubscriber {
  static let shared = CrashNote()

  private let file = FileManager.default.urls(for: .cachesDirectory, in: .userDomainMask)[0]
    .appendingPathComponent("native-crash.txt")

  func didReceive(_ payloads: [MXDiagnosticPayload]) {
    let crashes = payloads.flatMap { $0.crashDiagnostics ?? [] }
    try? crashes.last?.jsonRepresentation().write(to: file)
  }

  func read() -> String? {
    return try? String(contentsOf: file, encoding: .utf8)
  }

  func forget() {
    try? FileManager.default.removeItem(at: file)
  }
}
