package com.zorvak.tillbook.todaywidget

import android.app.PendingIntent
import android.appwidget.AppWidgetManager
import android.content.Context
import android.content.Intent
import android.net.Uri
import android.view.View
import android.widget.RemoteViews
import org.json.JSONArray
import org.json.JSONObject

private const val INTENT_FLAGS = PendingIntent.FLAG_UPDATE_CURRENT or PendingIntent.FLAG_IMMUTABLE

/** Lays out a `WidgetFace` of src/platform/todayWidget.types.ts. */
fun drawWidget(context: Context, face: JSONObject) {
  val widgetId = face.getInt("widgetId")
  val data = face.optJSONObject("displayData")
  val views = RemoteViews(context.packageName, R.layout.today_widget)
  views.setTextViewText(R.id.today_widget_title, face.getString("title"))
  views.setTextViewText(R.id.today_widget_time, data?.getString("updateTime") ?: "")

  val notice = face.textOrNull("notice")
  views.setTextViewText(R.id.today_widget_notice, notice ?: "")
  views.setViewVisibility(R.id.today_widget_notice, if (notice == null) View.GONE else View.VISIBLE)

  views.removeAllViews(R.id.today_widget_stats)
  val stats = data?.getJSONArray("stats") ?: JSONArray()
  for (index in 0 until stats.length()) {
    val stat = RemoteViews(context.packageName, R.layout.today_widget_stat)
    stat.setTextViewText(R.id.today_widget_stat_label, stats.getJSONObject(index).getString("label"))
    stat.setTextViewText(R.id.today_widget_stat_value, stats.getJSONObject(index).getString("value"))
    views.addView(R.id.today_widget_stats, stat)
  }

  val refresh = Intent(context, TodayWidgetProvider::class.java)
    .setAction(TodayWidgetProvider.ACTION_REFRESH)
    .putExtra(AppWidgetManager.EXTRA_APPWIDGET_ID, widgetId)
  views.setOnClickPendingIntent(R.id.today_widget_refresh, PendingIntent.getBroadcast(context, widgetId, refresh, INTENT_FLAGS))
  views.setContentDescription(R.id.today_widget_refresh, face.getString("refreshLabel"))
  views.setInt(R.id.today_widget_refresh, "setImageAlpha", if (face.getString("status") == "Loading") 100 else 255)

  val link = face.textOrNull("link")
  val open =
    if (link != null) Intent(Intent.ACTION_VIEW, Uri.parse(link)).setPackage(context.packageName)
    else Intent(context, TodayWidgetConfigurationActivity::class.java)
      .addFlags(Intent.FLAG_ACTIVITY_NEW_TASK or Intent.FLAG_ACTIVITY_CLEAR_TASK)
      .putExtra(AppWidgetManager.EXTRA_APPWIDGET_ID, widgetId)
  views.setOnClickPendingIntent(android.R.id.background, PendingIntent.getActivity(context, widgetId, open, INTENT_FLAGS))

  AppWidgetManager.getInstance(context).updateAppWidget(widgetId, views)
}

private fun JSONObject.textOrNull(name: String): String? = if (isNull(name)) null else getString(name)
