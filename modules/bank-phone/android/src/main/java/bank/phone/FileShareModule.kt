package bank.phone

import android.app.PendingIntent
import android.content.BroadcastReceiver
import android.content.ClipData
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import android.net.Uri
import androidx.core.content.ContextCompat
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val REQUEST = 7302
private const val CHOSEN = "bank.phone.SHARED"

/** Shares a file together with a text, and tells whether the customer has chosen an app for them. */
class FileShareModule : Module() {
  private var waiting: Promise? = null
  private var isChosen = false
  private var receiver: BroadcastReceiver? = null

  override fun definition() = ModuleDefinition {
    Name("FileShareModule")

    AsyncFunction("share") { address: String, type: String, text: String?, title: String?, promise: Promise ->
      val file = Uri.parse(address)
      val content = Intent(Intent.ACTION_SEND).setType(type).addFlags(Intent.FLAG_GRANT_READ_URI_PERMISSION)
        .putExtra(Intent.EXTRA_STREAM, file).putExtra(Intent.EXTRA_TEXT, text)
      // Through this entry the chosen app gets the right to read the file.
      content.clipData = ClipData.newRawUri(null, file)
      isChosen = false
      val sheet = Intent.createChooser(content, title, noteChoice().intentSender)
      appContext.throwingActivity.startActivityForResult(sheet, REQUEST)
      waiting?.resolve(false)
      waiting = promise
    }.runOnQueue(Queues.MAIN)

    OnActivityResult { _, result ->
      if (result.requestCode == REQUEST) {
        waiting?.resolve(isChosen)
        waiting = null
      }
    }

    OnDestroy {
      receiver?.let { appContext.reactContext?.unregisterReceiver(it) }
    }
  }

  private fun noteChoice(): PendingIntent {
    if (receiver == null) {
      receiver = object : BroadcastReceiver() {
        override fun onReceive(context: Context, intent: Intent) {
          isChosen = true
        }
      }.also {
        val filter = IntentFilter(CHOSEN)
        ContextCompat.registerReceiver(context, it, filter, ContextCompat.RECEIVER_NOT_EXPORTED)
      }
    }
    val note = Intent(CHOSEN).setPackage(context.packageName)
    return PendingIntent.getBroadcast(context, 0, note, PendingIntent.FLAG_IMMUTABLE)
  }
}
