#pragma once
#include "Core/Run.h"

namespace App {

struct SavedPaintFlag {
  // Whether a picture was saved since somebody last asked. Set by every game.
  static bool& IsPaintSaved() {
    struct Flag {
      bool isSet = false;
    };
    return Engine::OfRun<Flag>().isSet;
  }
};

}  // namespace App
