package bank.phone

import android.content.Context
import java.io.File
import java.io.PrintWriter
import java.io.StringWriter

/** The description of the last crash, kept until it has been sent to the bank. */
internal class CrashNote(context: Context) {
  private val file = File(context.noBackupFilesDir, "crash.txt")

  fun listen() {
    val next = Thread.getDefaultUncaughtExceptionHandler()
    Thread.setDefaultUncaughtExceptionHandler { thread, error ->
      try {
        file.writeText(describe(error))
      } catch (ignored: Throwable) {
        // The phone's storage may be full, but the system must still learn of the crash.
      }
      next?.uncaughtException(thread, error)
    }
  }

  fun read(): String? = if (file.exists()) file.readText() else null

  fun forget() {
    file.delete()
  }

  private fun describe(error: Throwable): String {
    val text = StringWriter()
    error.printStackTrace(PrintWriter(text))
    return text.toString()
  }
}
