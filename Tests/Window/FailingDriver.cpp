// Preloaded, it plays a graphics driver that fails: only Mesa without the graphics card can draw.
#include <dlfcn.h>

#include <cstdlib>

extern "C" void* SDL_GL_CreateContext(void* window) {
  if (!std::getenv("LIBGL_ALWAYS_SOFTWARE")) return nullptr;
  const auto create = reinterpret_cast<void* (*)(void*)>(dlsym(RTLD_NEXT, __func__));
  return create(window);
}
