package com.zorvak.tillbook.todaywidget

import android.appwidget.AppWidgetManager
import android.content.Intent
import android.os.Bundle
import com.facebook.react.ReactActivity
import com.facebook.react.ReactActivityDelegate
import com.facebook.react.defaults.DefaultReactActivityDelegate

/** Hosts the app's second root, in which a widget is set up. */
class TodayWidgetConfigurationActivity : ReactActivity() {
  private val widgetId: Int
    get() = TodayWidgetProvider.widgetIdOf(intent)

  override fun getMainComponentName() = "TodayWidgetConfigurationScreen"

  override fun createReactActivityDelegate(): ReactActivityDelegate =
    object : DefaultReactActivityDelegate(this, mainComponentName, fabricEnabled = true) {
      override fun getLaunchOptions() = Bundle().apply { putInt("widgetId", widgetId) }

      /** Not the host's own destroy, which would close the app's dialogs, too, among them the cover of its lock. */
      override fun onDestroy() {
        reactDelegate?.unloadApp()
      }
    }

  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(null)
    answer(RESULT_CANCELED)
    // Any app can start this activity, with any id.
    if (widgetId in TodayWidgetProvider.placedIds(this)) running.add(this) else finish()
  }

  // Set before the app hears of the change.
  override fun onResume() {
    isInFront = true
    super.onResume()
  }

  override fun onPause() {
    isInFront = false
    super.onPause()
  }

  override fun onDestroy() {
    running.remove(this)
    super.onDestroy()
  }

  private fun answer(result: Int) =
    setResult(result, Intent().putExtra(AppWidgetManager.EXTRA_APPWIDGET_ID, widgetId))

  companion object {
    private val running = mutableListOf<TodayWidgetConfigurationActivity>()

    @Volatile
    var isInFront = false
      private set

    /** Returns false if no set-up of this widget is running. Call on the main thread. */
    fun answerLauncher(widgetId: Int, isConfigured: Boolean): Boolean {
      val activity = running.lastOrNull { it.widgetId == widgetId } ?: return false
      if (isConfigured) activity.answer(RESULT_OK)
      activity.finish()
      return true
    }
  }
}
