#include "Workshop/Services/Disposable.h"

#include "Core/Failure.h"
#include "Toolkit/Singletons/TypeName.h"

namespace Workshop {

void Disposable::ThrowIfDisposed() const {
  if (_isDisposed)
    throw Engine::Failure(Toolkit::SimpleNameOf(typeid(*this)) + " is used after it was disposed");
}

void Disposable::Dispose() {
  ThrowIfDisposed();
  _isDisposed = true;
}

void DisposableWithCts::Dispose() {
  Disposable::Dispose();
  _cts.Cancel();
}

}  // namespace Workshop
