package bank.phone

import expo.modules.interfaces.taskManager.TaskManagerInterface
import expo.modules.interfaces.taskManager.TaskServiceInterface
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlinx.coroutines.delay
import kotlinx.coroutines.launch

private const val PERIOD_MS = 1000L

class MessageModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("MessageModule")

    Function("isForged") { name: String -> ForgedMessages.has(name) }

    OnActivityEntersForeground { appContext.mainQueue.launch { keepHearing() } }
  }

  /**
   * A message to the closed app starts its code without a window. Soon after the message has been dealt with, the
   * library for tasks forgets that code, even when the customer has opened the app by then: later messages would wait
   * for a start that never comes. So name the code again once it has been forgotten.
   */
  private suspend fun keepHearing() {
    val tasks = appContext.legacyModule<TaskManagerInterface>() ?: return
    val app = tasks.appScopeKey ?: return
    val service = appContext.legacyModuleRegistry.getSingletonModule("TaskService", TaskServiceInterface::class.java)
      ?: return
    // After the wait the context may be gone.
    val address = context.packageName
    while (service.isStartedByHeadlessLoader(app)) delay(PERIOD_MS)
    service.setTaskManager(tasks, app, address)
  }
}
