#include "App/Modes/PageDrawing/Game/CharacterPage.h"

#include "Core/Log.h"

namespace App::PageDrawing {
namespace {

constexpr int SpineOrder = 22, OptionalSpineOrder = 23;
constexpr float ScaleOnStage = 0.8f;  // leaves room to jump
constexpr Vec2 Feet{0, -4.2f};
constexpr float ScaleBesideFriend = 0.9f;
constexpr Vec2 BesideFriend{-3, 0}, FriendsPlace{3, 0};
constexpr const char* AnchorPointKey = "anchor-point";

}  // namespace

void CharacterPage::Open() {
  Close();
  _content->PrepareSpine();
  spine = AddSpine(SpineKey, _content->CurrentSpine, SpineOrder);
  spine->AnimationScale = {ScaleOnStage, ScaleOnStage};
  spine->AnimationPosition = Feet * (1 - ScaleOnStage);
  steps = spine->Parse();
  if (_content->OptionalSpine) {
    optionalSpine = AddSpine(OptionalSpineKey, _content->OptionalSpine, OptionalSpineOrder);
    optionalSpine->AnimationPosition = FriendsPlace;
    spine->AnimationPosition = PositionBesideFriend();
    spine->AnimationScale = {ScaleBesideFriend, ScaleBesideFriend};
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
