#include "Device/ProcessCalls.h"

#include <fcntl.h>
#include <unistd.h>

#include <atomic>
#include <chrono>
#include <csignal>
#include <thread>

#include "Core/Failure.h"

namespace Engine::ProcessCalls {
namespace {

using namespace std::chrono_literals;

// The answer is a signal that does nothing to who doesn't wait for it.
constexpr int Call = SIGUSR1, Answer = SIGURG;

std::atomic<bool> isAskedToEnd = false, isAnswered = false;
std::atomic<pid_t> caller = 0;

void ListenToCalls() {
  struct sigaction action{};
  action.sa_flags = SA_SIGINFO | SA_RESTART;
  action.sa_sigaction = [](int, siginfo_t* call, void*) { caller = call->si_pid; };
  sigaction(Call, &action, nullptr);
  std::signal(Answer, [](int) { isAnswered = true; });
}

// The system knows who holds a lock and frees it however that one ends.
bool LockOrCallHolder(int file) {
  struct flock lock{};
  lock.l_type = F_WRLCK;
  if (fcntl(file, F_SETLK, &lock) == 0) return true;
  if (errno != EACCES && errno != EAGAIN) return true;  // an unlockable folder is no reason not to play
  if (fcntl(file, F_GETLK, &lock) == 0 && lock.l_type != F_UNLCK && lock.l_pid > 0) kill(lock.l_pid, Call);
  return false;
}

}  // namespace

void Watch() {
  for (const int end : {SIGTERM, SIGINT, SIGHUP}) std::signal(end, [](int) { isAskedToEnd = true; });
  ListenToCalls();
}

bool IsAskedToEnd() { return isAskedToEnd; }

bool AnswerCallToFront() {
  const pid_t copy = caller.exchange(0);
  if (copy > 0) kill(copy, Answer);
  return copy > 0;
}

bool ClaimFolder(const Path& folder) {
  constexpr std::chrono::milliseconds Patience = 60s, Pause = 50ms;
  Watch();  // before anybody can find this process by its lock
  const int file = open((folder / ".in-use").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
  for (auto waited = 0ms; waited < Patience; waited += Pause) {
    if (LockOrCallHolder(file)) return true;
    std::this_thread::sleep_for(Pause);
    if (isAnswered.exchange(false) || isAskedToEnd) return close(file), false;
  }
  close(file);
  throw Failure("it is open already, but doesn't answer");
}

}  // namespace Engine::ProcessCalls
