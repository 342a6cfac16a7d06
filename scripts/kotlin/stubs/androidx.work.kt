package androidx.work

import android.content.Context
import java.util.concurrent.TimeUnit

class WorkerParameters

class Data {
  external fun getString(key: String): String?
  external fun getIntArray(key: String): IntArray?
  external fun getBoolean(key: String, defaultValue: Boolean): Boolean
}

external fun workDataOf(vararg pairs: Pair<String, Any?>): Data

abstract class ListenableWorker {
  val applicationContext: Context external get
  val inputData: Data external get

  abstract class Result {
    companion object {
      external fun success(): Result
    }
  }
}

abstract class CoroutineWorker(context: Context, parameters: WorkerParameters) : ListenableWorker() {
  abstract suspend fun doWork(): Result
}

class OneTimeWorkRequest {
  class Builder {
    external fun setInputData(inputData: Data): Builder
    external fun setInitialDelay(duration: Long, timeUnit: TimeUnit): Builder
    external fun setExpedited(policy: OutOfQuotaPolicy): Builder
    external fun build(): OneTimeWorkRequest
  }
}

external fun <Worker : ListenableWorker> OneTimeWorkRequestBuilder(): OneTimeWorkRequest.Builder

enum class OutOfQuotaPolicy { RUN_AS_NON_EXPEDITED_WORK_REQUEST }

enum class ExistingWorkPolicy { KEEP }

abstract class WorkManager {
  external fun enqueue(request: OneTimeWorkRequest)
  external fun enqueueUniqueWork(name: String, policy: ExistingWorkPolicy, request: OneTimeWorkRequest)

  companion object {
    external fun getInstance(context: Context): WorkManager
  }
}
