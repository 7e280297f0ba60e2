#pragma once
#include "Core/Run.h"

namespace App {

struct SavedPaintFlag {
  // Whether a game has saved a picture since the last one that counted towards asking for a rating.
  static bool& IsPaintSaved() {
    struct Flag {
      bool isSet = false;
    };
    return Engine::OfRun<Flag>().isSet;
  }
};

}  // namespace App
