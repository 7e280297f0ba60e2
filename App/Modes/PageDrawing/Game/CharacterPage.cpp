#include "App/Modes/PageDrawing/Game/CharacterPage.h"

#include <algorithm>

#include "Core/Log.h"

namespace App::PageDrawing {
namespace {

constexpr int SpineOrder = 22, OptionalSpineOrder = 23;
constexpr float ScaleOnStage = 0.8f;
constexpr float Ceiling = CameraController::HomeSize - 0.2f;
constexpr Vec2 Feet{0, -4.2f};
constexpr float ScaleBesideFriend = 0.9f;
constexpr Vec2 BesideFriend{-3, 0}, FriendsPlace{3, 0};
constexpr const char* AnchorPointKey = "anchor-point";

// Smaller than usual when the action would lead out of the top of the screen.
Vec2 ScaleFor(const AnimObject& character, float usual, Vec2 feet = {}) {
  const float height = character.ReachOfAction().Max().y - feet.y;
  const float scale = height > 0 ? std::min(usual, (Ceiling - feet.y) / height) : usual;
  return {scale, scale};
}

}  // namespace

void CharacterPage::Open() {
  Close();
  _content->PrepareSpine();
  spine = AddSpine(SpineKey, _content->CurrentSpine, SpineOrder);
  spine->AnimationScale = ScaleFor(*spine, ScaleOnStage, Feet);
  spine->AnimationPosition = Feet * (1 - spine->AnimationScale.y);
  livingAtlas = MakeShared<Texture>(*spine->LoadedPage(), spine->LoadedPage()->Area());
  steps = spine->Parse();
  if (_content->OptionalSpine) {
    optionalSpine = AddSpine(OptionalSpineKey, _content->OptionalSpine, OptionalSpineOrder);
    spine->AnimationPosition = PositionBesideFriend();
    spine->AnimationScale = ScaleFor(*spine, ScaleBesideFriend);
    optionalSpine->AnimationScale = ScaleFor(*optionalSpine, 1, Feet);
    optionalSpine->AnimationPosition = FriendsPlace + Feet * (1 - optionalSpine->AnimationScale.y);
    optionalSpine->Hide();
  }
  spine->Hide();
  pieces->Init(data, spine->Page(), spine->LoadedPage());
  character->Place().SetPosition(Vec2{});
  character->Place().SetLocalScale(1);
  character->Object().SetActive(true);
}

std::shared_ptr<AnimObject> CharacterPage::AddSpine(const char* key, std::shared_ptr<SkeletonAsset> asset,
                                                    int order) {
  const auto made = MakeTracked<AnimObject>(*stage, key, std::move(asset), order);
  _players->AddSpine(key, *made);
  return made;
}

Vec2 CharacterPage::PositionBesideFriend() const {
  if (const auto anchor = spine->FindBone(AnchorPointKey)) return {-std::abs(anchor->x), 0};
  Log::Error("Spine has no anchor-point bone, using default position");
  return BesideFriend;
}

void CharacterPage::UsePage(Shared<Texture> page) {
  spine->ApplyAll(std::move(page));
  pieces->Init(data, spine->Page(), spine->LoadedPage());
}

void CharacterPage::Close() {
  pieces->ClearPaintables();
  for (const auto& step : steps) step->ClearEntities();
  steps.clear();
  spine = nullptr;
  optionalSpine = nullptr;
}

}  // namespace App::PageDrawing
