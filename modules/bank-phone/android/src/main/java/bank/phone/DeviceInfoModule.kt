package bank.phone

import android.util.Base64
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val HASHED_BYTES = 9
private const val HASH_LENGTH = 11

class DeviceInfoModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("DeviceInfoModule")

    // Google's services on the phone hand an SMS to the app if it ends with this hash, which they calculate in the same
    // way.
    AsyncFunction<String?>("getAppSignForSMS") {
      val app = context.packageManager.getPackageInfo(context.packageName, SIGNERS)
      app.signers.firstOrNull()?.let { signer ->
        val hash = sha256("${app.packageName} ${signer.toCharsString()}".toByteArray())
        Base64.encodeToString(hash.copyOf(HASHED_BYTES), Base64.NO_PADDING or Base64.NO_WRAP).take(HASH_LENGTH)
      }
    }
  }
}
