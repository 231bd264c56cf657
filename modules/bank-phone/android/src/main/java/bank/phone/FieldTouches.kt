package bank.phone

import android.graphics.Rect
import android.view.MotionEvent
import android.view.View
import android.view.ViewGroup
import android.view.Window
import android.widget.EditText

/** Mends two faults of text fields whose text stands at the right, as in Persian. */
internal class FieldTouches(private val window: Window, private val next: Window.Callback) : Window.Callback by next {
  private val place = Rect()

  override fun dispatchTouchEvent(event: MotionEvent): Boolean {
    val isTaken = next.dispatchTouchEvent(event)
    when (event.actionMasked) {
      MotionEvent.ACTION_DOWN -> letPageScroll(window.decorView, event)
      MotionEvent.ACTION_UP -> (window.currentFocus as? EditText)?.let { leaveStart(it, event) }
    }
    return isTaken
  }

  /** Also sets `place` to the part of the field that is in sight. */
  private fun isTouched(field: EditText, touch: MotionEvent): Boolean =
    field.getGlobalVisibleRect(place) && place.contains(touch.x.toInt(), touch.y.toInt())

  /**
   * Lets the page scroll when a swipe begins on a text field. React Native keeps all movements for a field whose text
   * can be moved aside, and Android says so of each line that isn't aligned to the left. The page would stand still, and
   * the keyboard would open.
   */
  private fun letPageScroll(view: View, touch: MotionEvent) {
    if (view is ViewGroup) {
      for (i in 0 until view.childCount) letPageScroll(view.getChildAt(i), touch)
    } else if (view is EditText && view.maxLines == 1 && isTouched(view, touch)) {
      // Fields of several lines are left out, as they scroll their own text.
      view.parent.requestDisallowInterceptTouchEvent(false)
    }
  }

  /**
   * Puts the caret behind a number if the customer taps beside its first digit. Numbers run from left to right in
   * Persian too. Android puts the caret before that digit, where nothing can be erased and new digits come first.
   */
  private fun leaveStart(field: EditText, tap: MotionEvent) {
    val textStart = field.layout?.getLineLeft(0) ?: return
    val isBeside = isTouched(field, tap) && tap.x - place.left + field.scrollX < textStart
    if (isBeside && field.selectionStart == 0 && field.selectionEnd == 0) field.setSelection(field.length())
  }
}
