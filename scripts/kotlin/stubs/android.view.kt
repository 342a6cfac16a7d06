package android.view

open class View {
  companion object {
    const val VISIBLE = 0
    const val GONE = 8
  }
}

abstract class Window {
  external fun addFlags(flags: Int)
  external fun clearFlags(flags: Int)
}

interface WindowManager {
  class LayoutParams {
    companion object {
      const val FLAG_SECURE = 0x00002000
    }
  }
}
