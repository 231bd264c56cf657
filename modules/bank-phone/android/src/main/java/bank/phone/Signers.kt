package bank.phone

import android.content.pm.PackageInfo
import android.content.pm.PackageManager
import android.content.pm.Signature
import android.os.Build
import java.security.MessageDigest

/** Android 9 verifies the signers of a file only if both flags are set. */
@Suppress("DEPRECATION")
internal val SIGNERS: Int =
  if (Build.VERSION.SDK_INT < Build.VERSION_CODES.P) PackageManager.GET_SIGNATURES
  else PackageManager.GET_SIGNATURES or PackageManager.GET_SIGNING_CERTIFICATES

@Suppress("DEPRECATION")
internal val PackageInfo.signers: List<Signature>
  get() {
    val found = if (Build.VERSION.SDK_INT < Build.VERSION_CODES.P) signatures else signingInfo?.apkContentsSigners
    return found?.toList() ?: emptyList()
  }

internal fun sha256(bytes: ByteArray): ByteArray = MessageDigest.getInstance("SHA-256").digest(bytes)
