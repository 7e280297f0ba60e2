#include "Device/ProcessCalls.h"

#include <fcntl.h>
#include <unistd.h>

#include <atomic>
#include <csignal>

#include "Core/Log.h"

namespace Engine::ProcessCalls {
namespace {

std::atomic<bool> isAskedToEnd = false, isCalledToFront = false;

}  // namespace

void Watch() {
  for (const int end : {SIGTERM, SIGINT, SIGHUP}) std::signal(end, [](int) { isAskedToEnd = true; });
  std::signal(SIGUSR1, [](int) { isCalledToFront = true; });
}

bool IsAskedToEnd() { return isAskedToEnd; }
bool TakeCallToFront() { return isCalledToFront.exchange(false); }

// The system knows who holds a lock and frees it however that one ends.
bool ClaimFolder(const Path& folder) {
  Watch();  // before anybody can find this process by its lock
  const int file = open((folder / ".in-use").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
  struct flock lock {};
  lock.l_type = F_WRLCK;
  if (file < 0 || fcntl(file, F_SETLK, &lock) == 0)
    return true;  // an unlockable folder is no reason not to play
  const bool isTaken = errno == EACCES || errno == EAGAIN;
  if (isTaken && fcntl(file, F_GETLK, &lock) == 0 && lock.l_type != F_UNLCK && lock.l_pid > 0)
    kill(lock.l_pid, SIGUSR1);
  close(file);
  return !isTaken;
}

}  // namespace Engine::ProcessCalls
