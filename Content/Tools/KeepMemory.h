#pragma once

#include <malloc.h>

// For programs whose pictures or sounds come and go by the hundred: asking the system anew for the memory of
// each would take up to a third of their time.
inline void KeepMemory() {
  mallopt(M_MMAP_MAX, 0);
  mallopt(M_TRIM_THRESHOLD, -1);
}
