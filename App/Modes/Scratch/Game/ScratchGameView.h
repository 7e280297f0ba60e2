#pragma once
#include "App/ThenColor/ThenColorView.h"

namespace App::Scratch {

class ScratchGameView : public ThenColor::ThenColorView {
 public:
  void TellBackClick() override {}  // here, the statistics don't count it
};

}  // namespace App::Scratch
