package bank.phone

import android.view.MotionEvent
import android.view.Window

/**
 * Another app's window can lead a finger to what it doesn't show. Before Android 12 none can be kept away, so touches
 * that come through one don't count.
 */
internal class CoveredTouches(private val next: Window.Callback) : Window.Callback by next {
  override fun dispatchTouchEvent(event: MotionEvent): Boolean {
    if (event.flags and MotionEvent.FLAG_WINDOW_IS_OBSCURED == 0) return next.dispatchTouchEvent(event)
    if (event.actionMasked == MotionEvent.ACTION_DOWN) {
      onTouch?.invoke()
      return true
    }
    // What began before the other window came must end.
    event.action = MotionEvent.ACTION_CANCEL
    return next.dispatchTouchEvent(event)
  }

  companion object {
    /** Tells the customer why nothing happens. */
    var onTouch: (() -> Unit)? = null

    fun drop(window: Window) {
      val next = window.callback
      if (next != null && next !is CoveredTouches) window.callback = CoveredTouches(next)
    }
  }
}
