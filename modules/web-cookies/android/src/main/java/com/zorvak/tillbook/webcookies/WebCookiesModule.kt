package com.zorvak.tillbook.webcookies

import android.webkit.CookieManager
import android.webkit.WebStorage
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** The cookies of the app's web view, including those that no script of a page can read. */
class WebCookiesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebCookies")

    // The Cookie header that the web view would send to the URL.
    AsyncFunction("getHeader") { url: String ->
      CookieManager.getInstance().getCookie(url) ?: ""
    }

    AsyncFunction("clear") { promise: Promise ->
      // Pages store the user's data there, such as the support chat.
      WebStorage.getInstance().deleteAllData()
      // It reports the end on the thread that it is called from, which has to have a looper.
      CookieManager.getInstance().removeAllCookies { promise.resolve() }
    }.runOnQueue(Queues.MAIN)
  }
}
