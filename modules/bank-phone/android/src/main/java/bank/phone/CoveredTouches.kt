package bank.phone

import android.view.MotionEvent
import android.view.Window

/**
 * Another app can cover a button with its own window, so that the customer taps without knowing what he taps. Before
 * Android 12 such windows can't be hidden, so touches through them are ignored.
 */
internal class CoveredTouches(private val next: Window.Callback) : Window.Callback by next {
  override fun dispatchTouchEvent(event: MotionEvent): Boolean {
    if (event.flags and MotionEvent.FLAG_WINDOW_IS_OBSCURED == 0) return next.dispatchTouchEvent(event)
    if (event.actionMasked == MotionEvent.ACTION_DOWN) {
      onTouch?.invoke()
      return true
    }
    // A touch that began before the other window appeared must be ended.
    event.action = MotionEvent.ACTION_CANCEL
    return next.dispatchTouchEvent(event)
  }

  companion object {
    /** Called for an ignored touch, to tell the customer why nothing happens. */
    var onTouch: (() -> Unit)? = null

    fun drop(window: Window) {
      val next = window.callback
      if (next != null && next !is CoveredTouches) window.callback = CoveredTouches(next)
    }
  }
}
