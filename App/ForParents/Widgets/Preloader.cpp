#include "App/ForParents/Widgets/Preloader.h"

namespace App::ForParents {

using namespace Engine;

void Preloader::Show() {
  for (UI::Image* image : {&*backdrop, &*circle}) {
    KillTweens(*image);
    image->Alpha(1);
  }
  Object().SetActive(true);
  KillTweens(circle->Object());
  RotateBy(circle->Object(), -360, secondsPerTurn).Ease(Ease::Linear).Loops(-1, Loop::Incremental);
  CallLater(*this, 10, [this] { Hide(); });
}

void Preloader::Hide() {
  if (!Object().IsActive()) return;
  KillTweens(circle->Object());
  UI::FadeTo(*circle, 0, 0.3f).Ease(Ease::InSine);
  UI::FadeTo(*backdrop, 0, 0.3f).Ease(Ease::InSine).OnComplete([this] { Object().SetActive(false); });
}

}  // namespace App::ForParents
