#pragma once
#include <utility>

#include "Async/Waits.h"
#include "Core/Log.h"
#include "Net/WebRequest.h"

namespace App::ContentDelivery {

using Progress = std::function<void(float)>;  // 0 to 1

// What was asked for didn't come, but may at another time. Any other failure of a fetch would happen again.
class NotDelivered : public Engine::Failure {
 public:
  NotDelivered(const std::string& text, bool hasAnswered) : Failure(text), hasAnswered(hasAnswered) {}

  bool hasAnswered;  // the server is there, the file isn't
};

// Addresses come with and without one at their end.
std::string WithoutSlash(const std::string& address);

// Both fail for all but web addresses, since addresses come from outside, and for answers that are longer
// than allowed.
Engine::Task<std::string> FetchText(std::string url, Engine::CancellationToken token, Progress progress = {});
Engine::Task<Engine::Bytes> FetchPictureFile(std::string url, Engine::CancellationToken token);

// The waits between tries: at first 2 seconds, then twice as long each time.
class GrowingWait {
 public:
  Engine::FrameWait Next(const Engine::CancellationToken& token) {
    return Engine::Delay(std::exchange(_seconds, 2 * _seconds), token);
  }

 private:
  double _seconds = 2;
};

template <class T>
Engine::Task<T> UntilDelivered(std::function<Engine::Task<T>()> fetch, Engine::CancellationToken token) {
  for (GrowingWait wait;;) {
    try {
      co_return co_await fetch();
    } catch (const NotDelivered& why) {
      Engine::Log::Info(why.what());
    }
    co_await wait.Next(token);
  }
}

}  // namespace App::ContentDelivery
