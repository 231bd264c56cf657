package bank.phone

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class MessageModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("MessageModule")

    Function("isForged") { name: String -> ForgedMessages.has(name) }

    Function("noteRead") { name: String -> ReadMessages(context).add(name) }
  }
}
