#include "App/Preferences/PPValues.h"

#include "Core/Log.h"
#include "Storage/Json.h"

namespace App {

PPValues::PPValues() { SessionCount.Value(SessionCount + 1); }

std::vector<std::string> PPValues::MenuOrderPP() const {
  try {
    return Engine::FromJson<std::vector<std::string>>(MenuOrderDataPP.Value());
  } catch (const Engine::Failure& failure) {
    Engine::Log::Warning("the saved order of the menu can't be read: " + std::string(failure.what()));
    return {};
  }
}

void PPValues::MenuOrderPP(const std::vector<std::string>& names) {
  MenuOrderDataPP.Value(Engine::ToJson(names));
}

}  // namespace App
