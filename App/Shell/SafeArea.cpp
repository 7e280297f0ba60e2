#include "App/Shell/SafeArea.h"

#include <algorithm>

#include "Graphics/Screen.h"

namespace App::Shell {
namespace {

using namespace Engine;

float BesideCutOut(float inset, float designed) {
  constexpr float Gap = 12;
  return inset > 0 ? std::max(designed, inset * 1080 / Screen::Current().Size().y + Gap) : designed;
}

}  // namespace

float FromLeftSide(float designed) { return BesideCutOut(Screen::Current().SafeArea().x, designed); }
float FromRightSide(float designed) {
  const Screen& screen = Screen::Current();
  return BesideCutOut(screen.Size().x - screen.SafeArea().Max().x, designed);
}

}  // namespace App::Shell
