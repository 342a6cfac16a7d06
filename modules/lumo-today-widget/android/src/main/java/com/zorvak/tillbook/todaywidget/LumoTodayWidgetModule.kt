package com.zorvak.tillbook.todaywidget

import android.appwidget.AppWidgetManager
import android.content.Context
import android.os.Build
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import org.json.JSONObject

/** The app's side is src/platform/todayWidget.ts. */
class LumoTodayWidgetModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("LumoTodayWidget")

    AsyncFunction("registerTasks") { WidgetTasks.keepQueueBusy(context) }

    Function("triggerUpdateAllWidgets") { WidgetTasks.update(context, TodayWidgetProvider.placedIds(context)) }

    Function("triggerUpdateWidget") { widgetId: Int -> WidgetTasks.update(context, intArrayOf(widgetId)) }

    Function("updateWidget") { faceJson: String -> drawWidget(context, JSONObject(faceJson)) }

    Function("refreshWidgetProviderInfo") {
      if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.P) {
        AppWidgetManager.getInstance(context).updateAppWidgetProviderInfo(TodayWidgetProvider.name(context), null)
      }
    }

    Function("isConfigurationInFront") { TodayWidgetConfigurationActivity.isInFront }

    AsyncFunction("finishConfiguration") { widgetId: Int, isConfigured: Boolean ->
      TodayWidgetConfigurationActivity.answerLauncher(widgetId, isConfigured)
    }.runOnQueue(Queues.MAIN)
  }
}
