import ExpoModulesCore
import WebKit

/// The cookies of the app's web view, including those that no script of a page can read.
public class WebCookiesModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebCookies")

    // The Cookie header that the web view would send to the URL.
    AsyncFunction("getHeader") { (url: URL, promise: Promise) in
      DispatchQueue.main.async {
        WKWebsiteDataStore.default().httpCookieStore.getAllCookies { cookies in
          let sent = cookies.filter { isSent($0, to: url) }
          promise.resolve(HTTPCookie.requestHeaderFields(with: sent)["Cookie"] ?? "")
        }
      }
    }

    AsyncFunction("clear") { (promise: Promise) in
      // Images and other downloads keep theirs apart from the web view's.
      HTTPCookieStorage.shared.removeCookies(since: .distantPast)
      DispatchQueue.main.async {
        let store = WKWebsiteDataStore.default()
        // Not only cookies: pages also store the user's data, such as the support chat.
        store.removeData(ofTypes: WKWebsiteDataStore.allWebsiteDataTypes(), modifiedSince: .distantPast) {
          promise.resolve()
        }
      }
    }
  }
}

private func isSent(_ cookie: HTTPCookie, to url: URL) -> Bool {
  guard let host = url.host else { return false }
  // A leading dot includes the subdomains.
  return cookie.domain.hasPrefix(".") ? ".\(host)".hasSuffix(cookie.domain) : cookie.domain == host
}
