package bank.phone

import android.content.Context

private const val NAMES = "read"

/**
 * Names of push messages that the customer has read. Android starts an app that it has ended with the message by which it
 * was opened first, or last: no others are kept.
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
    /** By which the app was opened first. */
    @Volatile
    var first: String? = null
  }
}
