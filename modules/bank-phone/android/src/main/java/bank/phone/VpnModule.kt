package bank.phone

import android.content.Context
import android.net.ConnectivityManager
import android.net.NetworkCapabilities
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class VpnModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("VpnModule")

    AsyncFunction<Boolean>("isVpnActive") {
      val networks = context.getSystemService(Context.CONNECTIVITY_SERVICE) as ConnectivityManager
      // A VPN also lists the Wi-Fi or mobile network that it uses, so check for the VPN itself.
      networks.getNetworkCapabilities(networks.activeNetwork)
        ?.hasTransport(NetworkCapabilities.TRANSPORT_VPN) ?: false
    }
  }
}
