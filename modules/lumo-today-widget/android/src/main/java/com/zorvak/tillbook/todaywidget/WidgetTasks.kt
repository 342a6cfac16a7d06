package com.zorvak.tillbook.todaywidget

import android.content.Context
import android.os.Build
import androidx.work.CoroutineWorker
import androidx.work.ExistingWorkPolicy
import androidx.work.OneTimeWorkRequestBuilder
import androidx.work.OutOfQuotaPolicy
import androidx.work.WorkManager
import androidx.work.WorkerParameters
import androidx.work.workDataOf
import com.facebook.react.ReactApplication
import com.facebook.react.ReactInstanceEventListener
import com.facebook.react.bridge.Arguments
import com.facebook.react.bridge.ReactContext
import com.facebook.react.jstasks.HeadlessJsTaskConfig
import com.facebook.react.jstasks.HeadlessJsTaskContext
import com.facebook.react.jstasks.HeadlessJsTaskEventListener
import java.util.concurrent.TimeUnit
import kotlinx.coroutines.CompletableDeferred
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext

/** Starts the tasks that `initTodayWidget` defines, whether or not the app is running. */
object WidgetTasks {
  fun update(context: Context, widgetIds: IntArray, isUserRefresh: Boolean = false) =
    start(context, "TodayWidgetUpdate", widgetIds, isUserRefresh)

  fun delete(context: Context, widgetIds: IntArray) = start(context, "TodayWidgetDelete", widgetIds, false)

  private fun start(context: Context, task: String, widgetIds: IntArray, isUserRefresh: Boolean) {
    if (widgetIds.isEmpty()) return
    val request = OneTimeWorkRequestBuilder<WidgetTaskWorker>()
      .setInputData(workDataOf("task" to task, "widgetIds" to widgetIds, "isUserRefresh" to isUserRefresh))
    // Before Android 12, expedited work needs a notification.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S) {
      request.setExpedited(OutOfQuotaPolicy.RUN_AS_NON_EXPEDITED_WORK_REQUEST)
    }
    WorkManager.getInstance(context).enqueue(request.build())
  }

  /**
   * When its queue runs empty, WorkManager disables a receiver. Android answers that by updating every widget, which
   * queues work again, in an endless loop. A request that never comes due prevents it.
   */
  fun keepQueueBusy(context: Context) {
    val never = OneTimeWorkRequestBuilder<WidgetTaskWorker>().setInitialDelay(3650, TimeUnit.DAYS).build()
    WorkManager.getInstance(context).enqueueUniqueWork("TodayWidgetKeepQueueBusy", ExistingWorkPolicy.KEEP, never)
  }
}

class WidgetTaskWorker(context: Context, parameters: WorkerParameters) : CoroutineWorker(context, parameters) {
  override suspend fun doWork(): Result {
    val task = inputData.getString("task") ?: return Result.success()
    withContext(Dispatchers.Main) { runTask(HeadlessJsTaskContext.getInstance(awaitReactContext()), task) }
    return Result.success()
  }

  private suspend fun awaitReactContext(): ReactContext {
    val host = checkNotNull((applicationContext as ReactApplication).reactHost)
    val ready = CompletableDeferred<ReactContext>()
    val listener = object : ReactInstanceEventListener {
      override fun onReactContextInitialized(context: ReactContext) {
        ready.complete(context)
      }
    }
    host.addReactInstanceEventListener(listener)
    try {
      // While the host is starting, the context exists before its instance does, and would drop the task.
      host.currentReactContext?.takeIf { it.hasActiveReactInstance() }?.let { return it }
      host.start()
      return ready.await()
    } finally {
      host.removeReactInstanceEventListener(listener)
    }
  }

  private suspend fun runTask(tasks: HeadlessJsTaskContext, task: String) {
    val data = Arguments.createMap().apply {
      putArray("widgetIds", Arguments.fromArray(inputData.getIntArray("widgetIds") ?: intArrayOf()))
      putBoolean("isUserRefresh", inputData.getBoolean("isUserRefresh", false))
    }
    val finished = CompletableDeferred<Unit>()
    // The finish is reported on this thread, so it cannot arrive before the listener is added.
    val ownId = tasks.startTask(HeadlessJsTaskConfig(task, data, 30_000, true))
    val listener = object : HeadlessJsTaskEventListener {
      override fun onHeadlessJsTaskStart(taskId: Int) = Unit

      override fun onHeadlessJsTaskFinish(taskId: Int) {
        if (taskId == ownId) finished.complete(Unit)
      }
    }
    tasks.addTaskEventListener(listener)
    try {
      finished.await()
    } finally {
      tasks.removeTaskEventListener(listener)
    }
  }
}
