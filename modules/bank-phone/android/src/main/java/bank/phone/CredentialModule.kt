package bank.phone

import android.content.pm.PackageManager
import android.security.keystore.KeyPermanentlyInvalidatedException
import androidx.biometric.BiometricManager
import androidx.biometric.BiometricManager.Authenticators.BIOMETRIC_STRONG
import androidx.biometric.BiometricPrompt
import androidx.core.content.ContextCompat
import androidx.fragment.app.FragmentActivity
import expo.modules.kotlin.Promise
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.security.GeneralSecurityException
import java.security.UnrecoverableKeyException
import javax.crypto.Cipher

/**
 * Stores texts that can be read only after a check of face or finger. Its error codes are the reasons of
 * `CredentialsFailure`.
 */
class CredentialModule : Module() {
  private val texts by lazy { LockedTexts(context) }

  override fun definition() = ModuleDefinition {
    Name("CredentialModule")

    AsyncFunction<String?>("getSensorKind") {
      val phone = context.packageManager
      when {
        BiometricManager.from(context).canAuthenticate(BIOMETRIC_STRONG) != BiometricManager.BIOMETRIC_SUCCESS -> null
        phone.hasSystemFeature(PackageManager.FEATURE_FINGERPRINT) -> "fingerprint"
        phone.hasSystemFeature("android.hardware.biometrics.face") -> "face"
        else -> null
      }
    }

    AsyncFunction("has") { name: String -> texts.has(name) }

    AsyncFunction("set") { name: String, text: String -> texts.write(name, text) }

    AsyncFunction("remove") { name: String -> texts.remove(name) }

    AsyncFunction("get") { name: String, title: String?, cancel: String?, promise: Promise ->
      val activity = appContext.currentActivity as? FragmentActivity
      if (!texts.has(name)) {
        promise.resolve(null)
      } else if (activity == null || activity.supportFragmentManager.isStateSaved) {
        promise.reject("cancelled", "The app is not in front.", null)
      } else {
        try {
          ask(activity, texts.createReader(name), name, title, cancel, promise)
        } catch (lost: KeyPermanentlyInvalidatedException) {
          promise.reject("invalidated", lost.message, lost)
        } catch (lost: UnrecoverableKeyException) {
          promise.reject("invalidated", lost.message, lost)
        }
      }
    }.runOnQueue(Queues.MAIN)
  }

  private fun ask(
    activity: FragmentActivity,
    reader: Cipher,
    name: String,
    title: String?,
    cancel: String?,
    promise: Promise
  ) {
    val answer = object : BiometricPrompt.AuthenticationCallback() {
      override fun onAuthenticationSucceeded(result: BiometricPrompt.AuthenticationResult) {
        try {
          promise.resolve(texts.read(name, reader))
        } catch (refused: GeneralSecurityException) {
          promise.reject("notAuthenticated", refused.message, refused)
        }
      }

      override fun onAuthenticationError(errorCode: Int, errString: CharSequence) {
        promise.reject(nameOf(errorCode), errString.toString(), null)
      }
    }
    val question = BiometricPrompt.PromptInfo.Builder()
      .setTitle(title ?: context.applicationInfo.loadLabel(context.packageManager))
      .setNegativeButtonText(cancel ?: context.getString(android.R.string.cancel))
      .setAllowedAuthenticators(BIOMETRIC_STRONG)
      .build()
    BiometricPrompt(activity, ContextCompat.getMainExecutor(context), answer)
      .authenticate(question, BiometricPrompt.CryptoObject(reader))
  }

  private fun nameOf(errorCode: Int): String = when (errorCode) {
    BiometricPrompt.ERROR_LOCKOUT, BiometricPrompt.ERROR_LOCKOUT_PERMANENT -> "tooManyAttempts"
    BiometricPrompt.ERROR_USER_CANCELED,
    BiometricPrompt.ERROR_NEGATIVE_BUTTON,
    BiometricPrompt.ERROR_CANCELED -> "cancelled"
    else -> "failed"
  }
}
