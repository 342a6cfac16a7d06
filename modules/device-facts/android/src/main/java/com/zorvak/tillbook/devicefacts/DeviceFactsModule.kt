package com.zorvak.tillbook.devicefacts

import android.os.Build
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Facts about the phone that no library reports. */
class DeviceFactsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("DeviceFacts")

    Constant("securityPatch") { Build.VERSION.SECURITY_PATCH }
  }
}
