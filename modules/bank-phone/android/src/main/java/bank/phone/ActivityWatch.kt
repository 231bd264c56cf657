package bank.phone

import android.app.Activity
import android.content.Intent
import android.os.Build
import android.os.Bundle
import expo.modules.core.interfaces.ReactActivityLifecycleListener

/** The phone's library takes an intent with this entry for a tapped push message, and the entry for its name. */
private const val MESSAGE = "google.message_id"

/** Sees to it that nobody keeps a picture of the app's window, and notes who opens it. */
internal class ActivityWatch(private val activity: Activity) : ReactActivityLifecycleListener {
  override fun onCreate(activity: Activity, savedInstanceState: Bundle?) {
    // The picture in the list of recent apps would go on showing accounts.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) activity.setRecentsScreenshotEnabled(false)
    activity.intent?.let { check(it) }
  }

  override fun onNewIntent(intent: Intent): Boolean {
    check(intent)
    return false
  }

  /** Notifications open the app in its own name, whereas any other app can only do so in its own. */
  private fun check(intent: Intent) {
    val message = intent.extras?.getString(MESSAGE) ?: return
    // Where these are given, they are believed in place of what the system knows.
    activity.intent?.removeExtra(Intent.EXTRA_REFERRER)
    activity.intent?.removeExtra(Intent.EXTRA_REFERRER_NAME)
    if (activity.referrer?.authority != activity.packageName) ForgedMessages.add(message)
  }
}
