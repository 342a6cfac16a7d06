package android.appwidget

import android.content.BroadcastReceiver
import android.content.ComponentName
import android.content.Context
import android.widget.RemoteViews

class AppWidgetManager {
  external fun getAppWidgetIds(provider: ComponentName): IntArray?
  external fun updateAppWidget(appWidgetId: Int, views: RemoteViews)
  external fun updateAppWidgetProviderInfo(provider: ComponentName, metaDataKey: String?)

  companion object {
    const val EXTRA_APPWIDGET_ID = "appWidgetId"
    const val INVALID_APPWIDGET_ID = 0
    external fun getInstance(context: Context): AppWidgetManager
  }
}

open class AppWidgetProvider : BroadcastReceiver() {
  external override fun onReceive(context: Context, intent: android.content.Intent)
  open external fun onUpdate(context: Context, appWidgetManager: AppWidgetManager, appWidgetIds: IntArray)
  open external fun onDeleted(context: Context, appWidgetIds: IntArray)
  open external fun onEnabled(context: Context)
  open external fun onDisabled(context: Context)
}
