package bank.phone

import android.content.Context
import android.os.Build
import android.security.keystore.KeyProperties
import android.security.keystore.KeyProtection
import android.util.Base64
import java.security.KeyStore
import java.security.UnrecoverableKeyException
import javax.crypto.Cipher
import javax.crypto.KeyGenerator
import javax.crypto.spec.GCMParameterSpec

private const val CIPHER = "AES/GCM/NoPadding"
private const val KEY_BITS = 256
private const val TAG_BITS = 128

/**
 * Encrypts each text with a key of its own, which is then kept in the phone's key store. The key can only decrypt, once
 * for each check of face or finger, and is lost when another face or finger is enrolled.
 */
internal class LockedTexts(context: Context) {
  private val sealed = context.getSharedPreferences("bank.phone.credentials", Context.MODE_PRIVATE)
  private val keys = KeyStore.getInstance("AndroidKeyStore").apply { load(null) }

  fun has(name: String): Boolean = sealed.contains(name)

  fun write(name: String, text: String) {
    val key = KeyGenerator.getInstance("AES").apply { init(KEY_BITS) }.generateKey()
    val cipher = Cipher.getInstance(CIPHER).apply { init(Cipher.ENCRYPT_MODE, key) }
    val content = cipher.doFinal(text.toByteArray())
    keys.setEntry(name, KeyStore.SecretKeyEntry(key), createProtection())
    sealed.edit().putString(name, "${encode(cipher.iv)} ${encode(content)}").apply()
  }

  /** Creates the cipher that decrypts the text after a check of face or finger. Fails if the key is lost. */
  fun createReader(name: String): Cipher {
    val key = keys.getKey(name, null) ?: throw UnrecoverableKeyException("The key is gone.")
    return Cipher.getInstance(CIPHER).apply {
      init(Cipher.DECRYPT_MODE, key, GCMParameterSpec(TAG_BITS, partOf(name, 0)))
    }
  }

  fun read(name: String, reader: Cipher): String = String(reader.doFinal(partOf(name, 1)))

  fun remove(name: String) {
    sealed.edit().remove(name).apply()
    keys.deleteEntry(name)
  }

  private fun createProtection(): KeyProtection {
    val protection = KeyProtection.Builder(KeyProperties.PURPOSE_DECRYPT)
      .setBlockModes(KeyProperties.BLOCK_MODE_GCM)
      .setEncryptionPaddings(KeyProperties.ENCRYPTION_PADDING_NONE)
      .setUserAuthenticationRequired(true)
      .setInvalidatedByBiometricEnrollment(true)
    // Before Android 11 this call doesn't exist and isn't needed: a key that must be unlocked for each use always takes
    // face or finger.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.R) {
      protection.setUserAuthenticationParameters(0, KeyProperties.AUTH_BIOMETRIC_STRONG)
    }
    return protection.build()
  }

  private fun encode(bytes: ByteArray): String = Base64.encodeToString(bytes, Base64.NO_WRAP)

  private fun partOf(name: String, part: Int): ByteArray =
    Base64.decode(sealed.getString(name, "")!!.split(" ")[part], Base64.NO_WRAP)
}
