#pragma once
#include "Async/Waits.h"
#include "Core/Failure.h"
#include "Core/Time.h"

namespace App::Analytics::StatServer {

// What one of the store's services answers. Fails after ten seconds without an answer, or if the service is
// gone.
inline Engine::Task<std::string> AnswerOf(Engine::Task<std::string> request) {
  const double end = Engine::Time::Now() + 10;
  co_await Engine::WaitUntil([&] { return request.IsFinished() || Engine::Time::Now() >= end; });
  if (!request.IsFinished()) throw Engine::Failure("timed out");
  if (request.Outcome() == Engine::Outcome::Cancelled) throw Engine::Failure("disconnected");
  co_return request.Result();
}

}  // namespace App::Analytics::StatServer
