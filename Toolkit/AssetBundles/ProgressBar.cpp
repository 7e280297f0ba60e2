#include "Toolkit/AssetBundles/ProgressBar.h"

#include "UI/UI.h"

namespace Toolkit {

using namespace Engine;

void ProgressBar::Create(SceneObject& parent, const SceneObject::Builder& look, float scale) {
  group_ = UI::AddGroup(parent, "Progress Bar").Scale(scale).Alpha(0);
  look(group_->Object());
  const SceneObject* progress = group_->Object().FindChild("progress");
  filled_ = progress ? progress->GetComponent<UI::Image>() : nullptr;
}

void ProgressBar::Show(float share) const {
  if (group_) group_->alpha = 1;
  if (filled_) filled_->fillAmount = share;
}

}  // namespace Toolkit
