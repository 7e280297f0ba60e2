#pragma once
#include <functional>

#include "Core/Run.h"
#include "Graphics/Texture.h"

namespace Engine {

// Some graphics drivers forget all textures while the machine sleeps. A few pixels whose colours are known
// tell whether this one has: they are read after a sleep, and only then.
class KnownPixels : public Tracked {
 public:
  KnownPixels();
  static KnownPixels& Current() { return OfRun<KnownPixels>(); }

  bool AreLost();  // once they are, for good

  std::function<double()> secondsAsleep;  // since the machine was started

 private:
  Texture pixels_;
  double slept_;
  bool areLost_ = false;
};

}  // namespace Engine
