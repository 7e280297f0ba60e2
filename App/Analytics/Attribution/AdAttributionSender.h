#pragma once
#include <string>

#include "App/Analytics/StatServer/StatServerConfiguration.h"
#include "Async/Task.h"

namespace App::Analytics::AdAttributionSender {

// Whether the server has taken it. An empty token is not sent.
Engine::Task<bool> PostAdAttribution(const StatServerConfiguration& server, std::string token);

}  // namespace App::Analytics::AdAttributionSender
