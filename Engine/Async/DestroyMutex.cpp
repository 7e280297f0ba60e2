#include <dlfcn.h>
#include <pthread.h>

#include <ctime>

namespace {

// Not for ever: who destroys a mutex that it holds itself is wrong, but must not hang.
void WaitUntilFree(pthread_mutex_t* mutex) {
  constexpr int mostSeconds = 1;
  timespec end{};
  clock_gettime(CLOCK_MONOTONIC, &end);
  end.tv_sec += mostSeconds;
  if (pthread_mutex_clocklock(mutex, CLOCK_MONOTONIC, &end) == 0) pthread_mutex_unlock(mutex);
}

}  // namespace

// Stands in for the C library's, in drivers too. Where there is no graphics card, Mesa frees the fence of a
// drawn scene while the thread that drew may still hold the mutex in there. Letting go, that thread wrote
// into memory that others had by then.
int pthread_mutex_destroy(pthread_mutex_t* mutex) noexcept {
  static const auto destroy =
      reinterpret_cast<int (*)(pthread_mutex_t*)>(dlsym(RTLD_NEXT, "pthread_mutex_destroy"));
  WaitUntilFree(mutex);
  return destroy(mutex);
}
