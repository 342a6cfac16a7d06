package android.widget

import android.app.PendingIntent

class RemoteViews(packageName: String, layoutId: Int) {
  external fun addView(viewId: Int, nestedView: RemoteViews)
  external fun removeAllViews(viewId: Int)
  external fun setContentDescription(viewId: Int, contentDescription: CharSequence)
  external fun setInt(viewId: Int, methodName: String, value: Int)
  external fun setOnClickPendingIntent(viewId: Int, pendingIntent: PendingIntent)
  external fun setTextViewText(viewId: Int, text: CharSequence)
  external fun setViewVisibility(viewId: Int, visibility: Int)
}
