#include <gtest/gtest.h>

#include "Async/Waits.h"
#include "Core/Failure.h"
#include "Core/Run.h"
#include "Workshop/Services/Disposable.h"

namespace Workshop {
namespace {

using namespace Engine;

struct Service : DisposableWithCts {
  Task<> Work() { co_await Delay(100, Token()); }
  bool WasDisposedWhenCancelled() {
    bool was = false;
    const auto registration = Token().OnCancel([&] { was = IsDisposed(); });
    Dispose();
    return was;
  }
};

TEST(Disposable, EndsItsFlowsAndItselfOnce) {
  const Engine::Run run;
  Service service;
  const Task<> work = service.Work();
  EXPECT_TRUE(service.WasDisposedWhenCancelled());
  FrameLoop::Current().Step(0.02);
  EXPECT_EQ(work.Outcome(), Outcome::Cancelled);
  try {
    service.Dispose();
    FAIL();
  } catch (const Failure& why) {
    EXPECT_STREQ(why.what(), "Service is used after it was disposed");
  }
}

}  // namespace
}  // namespace Workshop
