#include "Workshop/OlderDownloads/ProgressBar.h"

#include "UI/UI.h"

namespace Workshop {

using namespace Engine;

void ProgressBar::Create(SceneObject& parent, const SceneObject::Builder& look, float scale) {
  _group = UI::AddGroup(parent, "Progress Bar").Scale(scale).Alpha(0);
  look(_group->Object());
  const SceneObject* progress = _group->Object().FindChild("progress");
  _filled = progress ? progress->GetComponent<UI::Image>() : nullptr;
}

void ProgressBar::Show(float share) const {
  if (_group) _group->alpha = 1;
  if (_filled) _filled->fillAmount = share;
}

}  // namespace Workshop
