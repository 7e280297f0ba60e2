#include "App/ModeMenu/ComingSoonCard.h"

#include "Skeleton/SkeletonGraphic.h"

namespace App::ModeMenu {

using namespace Engine;

void AddComingSoonCard(UI::Parent parent) {
  UI::Image& card = UI::AddImage(parent, "ComingSoon", "UI/CardFrame").Untouchable();
  auto& vexi = UI::Add<UI::SkeletonGraphic>(card, "Vexi").Untouchable().Anchor(UI::Bottom).At(0, 60);
  vexi.Scale(0.8f).SetAsset(CompanionNamed("VexiLom/VexiLom"));
  vexi.State().SetAnimation(0, "boring", true);
}

}  // namespace App::ModeMenu
