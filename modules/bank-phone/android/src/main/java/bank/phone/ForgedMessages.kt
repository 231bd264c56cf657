package bank.phone

import java.util.concurrent.ConcurrentHashMap

/** IDs of push messages that another app has made up. */
internal object ForgedMessages {
  private val names = ConcurrentHashMap.newKeySet<String>()

  fun add(name: String) {
    names.add(name)
  }

  fun has(name: String): Boolean = names.contains(name)
}
