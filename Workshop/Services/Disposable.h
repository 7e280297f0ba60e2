#pragma once
#include "Async/Cancellation.h"
#include "Core/Tracked.h"
#include "Injection/Roles.h"

namespace Workshop {

// A service that ends once; asked to again, or used after that, it fails by its name.
class Disposable : public Engine::Tracked, public Engine::IDisposable {
 public:
  void Dispose() override;

 protected:
  bool IsDisposed() const { return _isDisposed; }
  void ThrowIfDisposed() const;

 private:
  bool _isDisposed = false;
};

// Its flows end with it: those that were given its token.
class DisposableWithCts : public Disposable {
 public:
  void Dispose() override;

 protected:
  Engine::CancellationSource& Cts() { return _cts; }
  Engine::CancellationToken Token() const { return _cts.Token(); }

 private:
  Engine::CancellationSource _cts;
};

}  // namespace Workshop
