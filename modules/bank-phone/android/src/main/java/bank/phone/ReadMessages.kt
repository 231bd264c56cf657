package bank.phone

import android.content.Context

private const val NAMES = "read"

/**
 * IDs of push messages that the customer has read. When Android restarts an app that it had ended, it passes on the
 * message that opened the app first or last, so only these two are kept.
 */
internal class ReadMessages(context: Context) {
  private val notes = context.getSharedPreferences("bank.phone.messages", Context.MODE_PRIVATE)
  private val names: Set<String>
    get() = notes.getStringSet(NAMES, null).orEmpty()

  fun has(name: String): Boolean = name in names

  fun add(name: String) {
    notes.edit().putStringSet(NAMES, names.filter { it == first }.toSet() + name).apply()
  }

  companion object {
    /** The ID of the first push message that has opened the app since it was started. */
    @Volatile
    var first: String? = null
  }
}
