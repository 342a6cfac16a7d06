package com.zorvak.tillbook.todaywidget

import android.app.Activity
import android.appwidget.AppWidgetManager
import android.content.Intent
import android.os.Bundle
import com.facebook.react.ReactActivity
import com.facebook.react.ReactActivityDelegate
import com.facebook.react.defaults.DefaultReactActivityDelegate
import java.lang.ref.WeakReference

/** Hosts the app's second root, in which a widget is set up. */
class TodayWidgetConfigurationActivity : ReactActivity() {
  private val widgetId: Int
    get() = TodayWidgetProvider.widgetIdOf(intent)

  override fun getMainComponentName() = "TodayWidgetConfigurationScreen"

  override fun createReactActivityDelegate(): ReactActivityDelegate =
    object : DefaultReactActivityDelegate(this, mainComponentName, fabricEnabled = true) {
      override fun getLaunchOptions() = Bundle().apply { putInt("widgetId", widgetId) }

      /**
       * The host's own destroy would close the dialogs of an open app, too, among them the cover of its lock. Without an
       * open app it is needed: only after it does the next activity register for the results of the camera.
       */
      override fun onDestroy() {
        val isAppOpen = appActivity.get()?.isDestroyed == false
        if (isAppOpen) reactDelegate?.unloadApp() else super.onDestroy()
      }
    }

  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(null)
    answer(RESULT_CANCELED)
    // Any app can start this activity, with any id.
    if (widgetId in TodayWidgetProvider.placedIds(this)) running.add(this) else finish()
  }

  override fun onResume() {
    // Set before the app hears of the change.
    isInFront = true
    // Read before this activity takes its place. An earlier set-up may have taken it, too.
    val current = reactHost?.currentReactContext?.currentActivity
    if (current != null && current !is TodayWidgetConfigurationActivity) appActivity = WeakReference(current)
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

    /** Shows the app itself. Empty if the app has not been opened in this process. */
    private var appActivity = WeakReference<Activity>(null)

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
