package android.content

import android.net.Uri
import android.os.PersistableBundle

abstract class BroadcastReceiver {
  abstract fun onReceive(context: Context, intent: Intent)
}

class ClipData {
  val description: ClipDescription external get

  companion object {
    external fun newPlainText(label: CharSequence?, text: CharSequence): ClipData
  }
}

class ClipDescription {
  var extras: PersistableBundle? external get external set
}

class ClipboardManager {
  external fun setPrimaryClip(clip: ClipData)
}

class ComponentName(context: Context, type: Class<*>)

abstract class Context {
  val applicationContext: Context external get
  val packageName: String external get
  external fun getSharedPreferences(name: String, mode: Int): SharedPreferences
  external fun getSystemService(name: String): Any?
  open external fun startActivity(intent: Intent)
  open external fun checkPermission(permission: String, pid: Int, uid: Int): Int
  open external fun checkSelfPermission(permission: String): Int

  companion object {
    const val MODE_PRIVATE = 0
    const val CLIPBOARD_SERVICE = "clipboard"
  }
}

open class ContextWrapper : Context()

class Intent() {
  constructor(action: String) : this()
  constructor(action: String, uri: Uri) : this()
  constructor(context: Context, type: Class<*>) : this()

  val action: String? external get
  val flags: Int external get
  external fun setAction(action: String?): Intent
  external fun setPackage(packageName: String?): Intent
  external fun addCategory(category: String): Intent
  external fun addFlags(flags: Int): Intent
  external fun putExtra(name: String, value: Int): Intent
  external fun getIntExtra(name: String, defaultValue: Int): Int

  companion object {
    const val ACTION_MAIN = "android.intent.action.MAIN"
    const val ACTION_VIEW = "android.intent.action.VIEW"
    const val CATEGORY_APP_EMAIL = "android.intent.category.APP_EMAIL"
    const val FLAG_ACTIVITY_NEW_TASK = 0x10000000
    const val FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY = 0x00100000
    const val FLAG_ACTIVITY_CLEAR_TASK = 0x00008000
  }
}

interface SharedPreferences {
  val all: Map<String, *>
  fun contains(key: String): Boolean
  fun getString(key: String, defValue: String?): String?
  fun getInt(key: String, defValue: Int): Int
  fun getLong(key: String, defValue: Long): Long
  fun getFloat(key: String, defValue: Float): Float
  fun getBoolean(key: String, defValue: Boolean): Boolean
  fun edit(): Editor

  interface Editor {
    fun putString(key: String, value: String?): Editor
    fun putBoolean(key: String, value: Boolean): Editor
    fun commit(): Boolean
    fun apply()
  }
}
