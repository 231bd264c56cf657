package bank.phone

import com.google.android.gms.auth.api.phone.SmsRetriever
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Hands over the next SMS that carries the app's hash; the customer is not asked. */
class SmsRetrieverModule : Module() {
  private var receiver: SmsReceiver? = null

  override fun definition() = ModuleDefinition {
    Name("SmsRetrieverModule")

    Events("onSmsReceived")

    AsyncFunction("startSmsListener") { promise: Promise ->
      if (receiver == null) {
        receiver = SmsReceiver { answer ->
          // An answer without a message means that no SMS has come in time.
          val message = answer.getString(SmsRetriever.EXTRA_SMS_MESSAGE)
          if (message != null) sendEvent("onSmsReceived", mapOf("message" to message))
        }.also { it.listen(context) }
      }
      SmsRetriever.getClient(context).startSmsRetriever()
        .addOnSuccessListener { promise.resolve() }
        .addOnFailureListener { promise.reject("ERR_SMS", it.message, it) }
    }.runOnQueue(Queues.MAIN)

    OnDestroy {
      receiver?.let { appContext.reactContext?.unregisterReceiver(it) }
    }
  }
}
