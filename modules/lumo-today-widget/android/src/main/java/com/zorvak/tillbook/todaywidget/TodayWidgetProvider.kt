package com.zorvak.tillbook.todaywidget

import android.appwidget.AppWidgetManager
import android.appwidget.AppWidgetProvider
import android.content.ComponentName
import android.content.Context
import android.content.Intent

/** Passes the launcher's events on to the app's tasks. */
class TodayWidgetProvider : AppWidgetProvider() {
  override fun onUpdate(context: Context, manager: AppWidgetManager, widgetIds: IntArray) =
    WidgetTasks.update(context, widgetIds)

  override fun onDeleted(context: Context, widgetIds: IntArray) = WidgetTasks.delete(context, widgetIds)

  override fun onEnabled(context: Context) = setMarker(context, "pending_enabled")

  override fun onDisabled(context: Context) = setMarker(context, "pending_disabled")

  override fun onReceive(context: Context, intent: Intent) {
    if (intent.action != ACTION_REFRESH) return super.onReceive(context, intent)
    WidgetTasks.update(context, intArrayOf(widgetIdOf(intent)), isUserRefresh = true)
  }

  private fun setMarker(context: Context, name: String) =
    context.getSharedPreferences("TodayWidgetAnalytics", Context.MODE_PRIVATE).edit().putBoolean(name, true).apply()

  companion object {
    const val ACTION_REFRESH = "com.zorvak.tillbook.todaywidget.REFRESH"

    fun name(context: Context) = ComponentName(context, TodayWidgetProvider::class.java)

    fun placedIds(context: Context): IntArray =
      AppWidgetManager.getInstance(context)?.getAppWidgetIds(name(context)) ?: intArrayOf()

    fun widgetIdOf(intent: Intent) =
      intent.getIntExtra(AppWidgetManager.EXTRA_APPWIDGET_ID, AppWidgetManager.INVALID_APPWIDGET_ID)
  }
}
