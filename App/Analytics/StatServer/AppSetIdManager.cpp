#include "App/Analytics/StatServer/AppSetIdManager.h"

#include "App/Analytics/StatServer/StoreAnswer.h"
#include "Core/Log.h"
#include "Device/Device.h"

namespace App::Analytics::StatServer {

using namespace Engine;

Task<> AppSetIdManager::Initialize() {
  try {
    _appSetId = co_await AnswerOf(Device::Current().RequestAppSetId());
    if (!_appSetId.empty()) Log::Info("Successfully retrieved App Set ID");
  } catch (const Cancelled&) {
    throw;
  } catch (const std::exception& error) {
    Log::Error(std::string("App Set ID request failed: ") + error.what());
  }
}

}  // namespace App::Analytics::StatServer
