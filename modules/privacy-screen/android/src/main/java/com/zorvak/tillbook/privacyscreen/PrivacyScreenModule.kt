package com.zorvak.tillbook.privacyscreen

import android.view.WindowManager
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Keeps the app's content out of screenshots and of the list of recent apps. */
class PrivacyScreenModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PrivacyScreen")

    Events("onActivityPaused")

    Property("supportsExternalModalTracking") { false }

    AsyncFunction("setEnabled") { enabled: Boolean ->
      val window = appContext.throwingActivity.window
      if (enabled) {
        window.addFlags(WindowManager.LayoutParams.FLAG_SECURE)
      } else {
        window.clearFlags(WindowManager.LayoutParams.FLAG_SECURE)
      }
    }.runOnQueue(Queues.MAIN)

    // No-op: a modal's window inherits the flag from the activity when it opens.
    AsyncFunction("setModalVisible") { _: String, _: Boolean -> }

    OnActivityEntersBackground {
      sendEvent("onActivityPaused")
    }
  }
}
