package android.webkit

class CookieManager {
  external fun getCookie(url: String): String?
  external fun removeAllCookies(callback: ((Boolean) -> Unit)?)

  companion object {
    external fun getInstance(): CookieManager
  }
}

class WebStorage {
  external fun deleteAllData()

  companion object {
    external fun getInstance(): WebStorage
  }
}
