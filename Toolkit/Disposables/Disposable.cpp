#include "Toolkit/Disposables/Disposable.h"

#include "Core/Failure.h"
#include "Toolkit/Singletons/TypeName.h"

namespace Toolkit {

void Disposable::ThrowIfDisposed() const {
  if (_isDisposed) throw Engine::Failure(SimpleNameOf(typeid(*this)) + " is used after it was disposed");
}

void Disposable::Dispose() {
  ThrowIfDisposed();
  _isDisposed = true;
}

void DisposableWithCts::Dispose() {
  Disposable::Dispose();
  _cts.Cancel();
}

}  // namespace Toolkit
