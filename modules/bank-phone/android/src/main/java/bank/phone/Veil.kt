package bank.phone

import android.app.Activity
import android.os.Build
import android.view.WindowManager.LayoutParams.FLAG_SECURE

/**
 * Keeps the window out of all pictures while a screen wants it so. Before Android 13 that is also the only way to keep
 * accounts out of the list of recent apps, whose picture is taken as the app goes behind others.
 */
internal object Veil {
  private var isHeld = false
  private var isBehind = false

  fun hold(activity: Activity?, isHeld: Boolean) {
    this.isHeld = isHeld
    draw(activity)
  }

  fun goBehind(activity: Activity, isBehind: Boolean) {
    this.isBehind = isBehind && Build.VERSION.SDK_INT < Build.VERSION_CODES.TIRAMISU
    draw(activity)
  }

  private fun draw(activity: Activity?) {
    if (isHeld || isBehind) activity?.window?.addFlags(FLAG_SECURE) else activity?.window?.clearFlags(FLAG_SECURE)
  }
}
