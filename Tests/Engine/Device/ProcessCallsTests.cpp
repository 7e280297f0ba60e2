#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include "Device/ProcessCalls.h"
#include "Support/TempFolder.h"

namespace Engine {
namespace {

int ExitCodeOf(pid_t child) {
  int status = 0;
  waitpid(child, &status, 0);
  return WIFEXITED(status) ? WEXITSTATUS(status) : -1;
}

TEST(ProcessCalls, ASecondCopyCallsTheFirstToTheFrontUntilThatEnds) {
  const TempFolder folder;
  const auto startCopy = [&] {
    const pid_t copy = fork();
    if (copy == 0) _exit(ProcessCalls::ClaimFolder(folder.Path()) ? 1 : 0);
    return ExitCodeOf(copy);
  };
  EXPECT_EQ(startCopy(), 1);
  EXPECT_TRUE(ProcessCalls::ClaimFolder(folder.Path()));
  EXPECT_FALSE(ProcessCalls::TakeCallToFront());
  EXPECT_EQ(startCopy(), 0);
  EXPECT_TRUE(ProcessCalls::TakeCallToFront());
  EXPECT_FALSE(ProcessCalls::TakeCallToFront());
}

TEST(ProcessCalls, LoggingOutIsARequest) {
  const pid_t app = fork();
  if (app == 0) {
    ProcessCalls::Watch();
    raise(SIGTERM);
    _exit(ProcessCalls::IsAskedToEnd() ? 7 : 0);
  }
  EXPECT_EQ(ExitCodeOf(app), 7);
}

}  // namespace
}  // namespace Engine
