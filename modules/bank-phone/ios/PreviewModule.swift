import ExpoModulesCore
import QuickLook

/// Shows a file in the system's own viewer.
public class PreviewModule: Module {
  /// Keeps the file's data source in memory, since the viewer has only a weak reference to it.
  private var shown: ShownFile?

  public func definition() -> ModuleDefinition {
    Name("PreviewModule")

    AsyncFunction("open") { (address: URL) in
      guard let front = self.appContext?.utilities?.currentViewController() else {
        throw Exceptions.AppContextLost()
      }
      // A second tap would take the file away from the viewer that the first tap has opened.
      if front is QLPreviewController {
        return
      }
      let file = ShownFile(address)
      let viewer = QLPreviewController()
      viewer.dataSource = file
      self.shown = file
      front.present(viewer, animated: true)
    }.runOnQueue(.main)
  }
}

private final class ShownFile: NSObject, QLPreviewControllerDataSource {
  private let address: URL

  init(_ address: URL) {
    self.address = address
  }

  func numberOfPreviewItems(in controller: QLPreviewController) -> Int {
    return 1
  }

  func previewController(_ controller: QLPreviewController, previewItemAt index: Int) -> QLPreviewItem {
    return address as NSURL
  }
}
