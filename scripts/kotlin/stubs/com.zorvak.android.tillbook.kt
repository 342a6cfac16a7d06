package com.zorvak.android.tillbook

object BuildConfig {
  const val IS_NEW_ARCHITECTURE_ENABLED = true
}
