#include "App/ContentDelivery/EmbeddedContentPreloaderService.h"

#include "Async/Waits.h"

namespace App::ContentDelivery {
namespace {

using namespace Engine;

constexpr double Patience = 20;

Task<> WaitFor(double seconds, CancellationToken token) { co_await Delay(seconds, token); }

}  // namespace

Task<> EmbeddedContentPreloaderService::StartPreloadingContentAsync(CancellationToken token) {
  if (!ContentPreloadingTask.IsStarted()) ContentPreloadingTask = PreloadOrGiveUp(token);
  co_await ContentPreloadingTask;
}

Task<int> EmbeddedContentPreloaderService::PreloadOrGiveUp(CancellationToken token) {
  const std::vector<Task<>> tasks{PreloadAll(token), WaitFor(Patience, token)};
  const std::size_t first = co_await WhenAny(tasks);
  tasks[first].Result();  // fails as it did
  co_return int(first);
}

Task<> EmbeddedContentPreloaderService::PreloadAll(CancellationToken token) {
  std::vector<Task<>> loads;
  for (IEmbeddedContent* content : contents_) loads.push_back(content->PreloadAsync(token));
  co_await WhenAll(loads);
}

}  // namespace App::ContentDelivery
