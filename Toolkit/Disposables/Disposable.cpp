#include "Toolkit/Disposables/Disposable.h"

#include "Core/Failure.h"
#include "Toolkit/Singletons/TypeName.h"

namespace Toolkit {

void Disposable::ThrowIfDisposed() const {
  if (isDisposed_) throw Engine::Failure(SimpleNameOf(typeid(*this)) + " is used after it was disposed");
}

void Disposable::Dispose() {
  ThrowIfDisposed();
  isDisposed_ = true;
}

void DisposableWithCts::Dispose() {
  Disposable::Dispose();
  cts_.Cancel();
}

}  // namespace Toolkit
