package android.os

class Build {
  object VERSION {
    val SDK_INT: Int external get
    val SECURITY_PATCH: String external get
  }

  object VERSION_CODES {
    const val P = 28
    const val R = 30
    const val S = 31
  }
}

open class BaseBundle {
  external fun putBoolean(key: String?, value: Boolean)
  external fun putInt(key: String?, value: Int)
}

class Bundle : BaseBundle()

class PersistableBundle : BaseBundle()
