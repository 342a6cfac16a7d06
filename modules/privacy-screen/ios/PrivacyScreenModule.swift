import ExpoModulesCore

/// Covers the app while it is not active, so that the app switcher shows nothing of it.
public class PrivacyScreenModule: Module {
  private var isEnabled = false
  private var isPrompting = false
  private var cover: UIView?

  public func definition() -> ModuleDefinition {
    Name("PrivacyScreen")

    OnCreate {
      let center = NotificationCenter.default
      center.addObserver(
        self, selector: #selector(self.coverApp), name: UIApplication.willResignActiveNotification, object: nil)
      center.addObserver(
        self, selector: #selector(self.uncoverApp), name: UIApplication.didBecomeActiveNotification, object: nil)
    }

    OnDestroy {
      NotificationCenter.default.removeObserver(self)
    }

    AsyncFunction("setEnabled") { (enabled: Bool) in
      self.isEnabled = enabled
    }.runOnQueue(.main)

    // The prompt makes the app inactive, too.
    AsyncFunction("setBiometricPromptActive") { (active: Bool) in
      self.isPrompting = active
    }.runOnQueue(.main)
  }

  @objc
  private func coverApp() {
    guard isEnabled, !isPrompting, cover == nil, let window = SceneGeometry.keyWindow() else { return }
    let view = UIView(frame: window.bounds)
    view.autoresizingMask = [.flexibleWidth, .flexibleHeight]
    view.backgroundColor = .systemBackground
    // In the window itself: native modal screens lie above its first view.
    window.addSubview(view)
    cover = view
  }

  @objc
  private func uncoverApp() {
    cover?.removeFromSuperview()
    cover = nil
  }
}
