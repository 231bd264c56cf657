package bank.phone

import android.content.pm.PackageInfo
import android.net.Uri
import expo.modules.kotlin.exception.CodedException
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Reads the ID of an app, installed or in a file, and the certificates of those who signed it. */
class PackageModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("PackageModule")

    AsyncFunction("readPackage") { address: String ->
      val path = Uri.parse(address).path ?: throw CodedException("This is no address of a file.")
      val found = context.packageManager.getPackageArchiveInfo(path, SIGNERS)
      describe(found ?: throw CodedException("This file is no signed package."))
    }

    AsyncFunction<Map<String, Any>>("readInstalledApp") {
      describe(context.packageManager.getPackageInfo(context.packageName, SIGNERS))
    }
  }

  private fun describe(found: PackageInfo): Map<String, Any> = mapOf(
    "applicationId" to found.packageName,
    "certificates" to found.signers.map { signer ->
      sha256(signer.toByteArray()).joinToString("") { "%02x".format(it) }
    }
  )
}
