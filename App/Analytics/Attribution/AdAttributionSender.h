#pragma once
#include <string>

#include "App/Analytics/StatServer/StatServerConfiguration.h"
#include "Async/Task.h"

namespace App::Analytics::AdAttributionSender {

// Results in whether the server has taken the token. An empty one is not sent.
Engine::Task<bool> PostAdAttribution(const StatServerConfiguration& server, std::string token);

}  // namespace App::Analytics::AdAttributionSender
