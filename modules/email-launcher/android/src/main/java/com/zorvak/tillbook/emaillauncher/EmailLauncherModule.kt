package com.zorvak.tillbook.emaillauncher

import android.content.Intent
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class EmailLauncherModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("EmailLauncher")

    // Throws if there is no e-mail app. Opening one needs no entry in the manifest's queries; only looking for it does.
    AsyncFunction("openInbox") {
      val intent = Intent(Intent.ACTION_MAIN)
        .addCategory(Intent.CATEGORY_APP_EMAIL)
        .addFlags(Intent.FLAG_ACTIVITY_NEW_TASK)
      appContext.throwingActivity.startActivity(intent)
    }
  }
}
