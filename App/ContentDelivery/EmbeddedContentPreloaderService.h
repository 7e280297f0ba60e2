#pragma once
#include "Async/Task.h"
#include "Injection/Scope.h"

namespace App::ContentDelivery {

// Something that is better loaded before the first menu appears.
class IEmbeddedContent {
 public:
  virtual ~IEmbeddedContent() = default;
  virtual Engine::Task<> PreloadAsync(Engine::CancellationToken token) = 0;
};

// Loads all of it once a run, while the intro plays. Nobody waits for it longer than 20 seconds.
class EmbeddedContentPreloaderService : public Engine::Tracked {
 public:
  explicit EmbeddedContentPreloaderService(Engine::All<IEmbeddedContent> contents)
      : contents_(std::move(contents)) {}

  // Every call waits for the same task. The first one's token ends it.
  Engine::Task<> StartPreloadingContentAsync(Engine::CancellationToken token = {});

  // There as soon as that was called: which ended first, the preloading (0) or the patience (1).
  Engine::Task<int> ContentPreloadingTask;

 private:
  Engine::Task<> PreloadAll(Engine::CancellationToken token);
  Engine::Task<int> PreloadOrGiveUp(Engine::CancellationToken token);

  Engine::All<IEmbeddedContent> contents_;
};

}  // namespace App::ContentDelivery
