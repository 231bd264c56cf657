package bank.phone

import android.os.Process
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class ExitAppModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("ExitAppModule")

    AsyncFunction<Unit>("exit") {
      // Also removes the app from the list of recent apps, where its picture would still show accounts.
      appContext.currentActivity?.finishAndRemoveTask()
      Process.killProcess(Process.myPid())
    }.runOnQueue(Queues.MAIN)
  }
}
