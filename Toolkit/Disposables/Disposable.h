#pragma once
#include "Async/Cancellation.h"
#include "Core/Tracked.h"
#include "Injection/Roles.h"

namespace Toolkit {

// A service that ends once; asked to again, or used after that, it fails by its name.
class Disposable : public Engine::Tracked, public Engine::IDisposable {
 public:
  void Dispose() override;

 protected:
  bool IsDisposed() const { return isDisposed_; }
  void ThrowIfDisposed() const;

 private:
  bool isDisposed_ = false;
};

// Its flows end with it: those that were given its token.
class DisposableWithCts : public Disposable {
 public:
  void Dispose() override;

 protected:
  Engine::CancellationSource& Cts() { return cts_; }
  Engine::CancellationToken Token() const { return cts_.Token(); }

 private:
  Engine::CancellationSource cts_;
};

}  // namespace Toolkit
