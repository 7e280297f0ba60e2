#pragma once
#include "Async/Task.h"

namespace Engine {

// Roles that a service takes by deriving from them. The scope that registered it calls them, strictly in
// the order of registration; Dispose in the reverse order of creation.
class IInitializable {
 public:
  virtual ~IInitializable() = default;
  virtual void Initialize() = 0;  // when the scope is built
};
class IStartable {
 public:
  virtual ~IStartable() = default;
  virtual void Start() = 0;  // on the first frame, once all were initialised
};
class IAsyncStartable {
 public:
  virtual ~IAsyncStartable() = default;
  virtual Task<> StartAsync(CancellationToken scopeLifetime) = 0;
};
class ITickable {
 public:
  virtual ~ITickable() = default;
  virtual void Tick() = 0;  // every frame
};
class IDisposable {
 public:
  virtual ~IDisposable() = default;
  virtual void Dispose() = 0;
};

}  // namespace Engine
