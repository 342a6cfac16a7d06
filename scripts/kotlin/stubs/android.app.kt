package android.app

import android.content.Context
import android.content.ContextWrapper
import android.content.Intent
import android.os.Bundle
import android.view.Window

open class Activity : ContextWrapper() {
  var intent: Intent external get external set
  val window: Window external get
  open val isDestroyed: Boolean external get
  protected open external fun onCreate(savedInstanceState: Bundle?)
  protected open external fun onResume()
  protected open external fun onPause()
  protected open external fun onDestroy()
  external fun moveTaskToBack(nonRoot: Boolean): Boolean
  external fun setIntent(newIntent: Intent)
  external fun setResult(resultCode: Int, data: Intent?)
  open external fun finish()
  open external fun shouldShowRequestPermissionRationale(permission: String): Boolean

  companion object {
    const val RESULT_OK = -1
    const val RESULT_CANCELED = 0
  }
}

class PendingIntent {
  companion object {
    const val FLAG_UPDATE_CURRENT = 1 shl 27
    const val FLAG_IMMUTABLE = 1 shl 26
    external fun getActivity(context: Context, requestCode: Int, intent: Intent, flags: Int): PendingIntent
    external fun getBroadcast(context: Context, requestCode: Int, intent: Intent, flags: Int): PendingIntent
  }
}
