#include "App/ContentDelivery/LoggingService.h"

#include "Core/Log.h"

namespace App::ContentDelivery {

void DefaultLoggingService::Log(const std::string& message) { Engine::Log::Info(message); }
void DefaultLoggingService::LogError(const std::string& message) { Engine::Log::Error(message); }
void DefaultLoggingService::LogWarning(const std::string& message) { Engine::Log::Warning(message); }

}  // namespace App::ContentDelivery
