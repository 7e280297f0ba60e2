#include "App/Modes/Characters/Game/CharacterPage.h"

#include <algorithm>

#include "Async/MakeRoom.h"
#include "Core/Log.h"

namespace App::Characters {
namespace {

constexpr int CharacterOrder = 22, FriendOrder = 23;
constexpr float ScaleOnStage = 0.8f;
constexpr float Ceiling = CameraController::HomeSize - 0.2f;
constexpr Vec2 Feet{0, -4.2f};
constexpr float ScaleBesideFriend = 0.9f;
constexpr Vec2 BesideFriend{-3, 0}, FriendsPlace{3, 0};
constexpr const char* AnchorPointKey = "anchor-point";

// Smaller than usual when the action would lead out of the top of the screen.
Vec2 ScaleFor(const LivingCharacter& character, float usual, Vec2 feet = {}) {
  const float height = character.ReachOfAction().Max().y - feet.y;
  const float scale = height > 0 ? std::min(usual, (Ceiling - feet.y) / height) : usual;
  return {scale, scale};
}

}  // namespace

void CharacterPage::Open(Shared<Texture> paintedPage) {
  Close();
  _chosen->PrepareSkeletons();
  living = AddCharacter(CharacterKey, _chosen->characterSkeleton, CharacterOrder);
  living->animationScale = ScaleFor(*living, ScaleOnStage, Feet);
  living->animationPosition = Feet * (1 - living->animationScale.y);
  if (paintedPage) living->ApplyAll(std::move(paintedPage));
  steps = living->Parse();
  if (_chosen->friendSkeleton) {
    livingFriend = AddCharacter(FriendKey, _chosen->friendSkeleton, FriendOrder);
    living->animationPosition = PositionBesideFriend();
    living->animationScale = ScaleFor(*living, ScaleBesideFriend);
    livingFriend->animationScale = ScaleFor(*livingFriend, 1, Feet);
    livingFriend->animationPosition = FriendsPlace + Feet * (1 - livingFriend->animationScale.y);
    livingFriend->Hide();
  }
  living->Hide();
  pieces->Init(data, living->Page(), living->LoadedPage());
  character->Place().SetPosition(Vec2{});
  character->Place().SetLocalScale(1);
  character->Object().SetActive(true);
}

std::shared_ptr<LivingCharacter> CharacterPage::AddCharacter(const char* key,
                                                             std::shared_ptr<SkeletonAsset> asset,
                                                             int order) {
  const auto made = MakeTracked<LivingCharacter>(*stage, key, std::move(asset), order);
  _players->AddCharacter(key, *made);
  return made;
}

Vec2 CharacterPage::PositionBesideFriend() const {
  if (const auto anchor = living->FindBone(AnchorPointKey)) return {-std::abs(anchor->x), 0};
  Log::Error("The figure has no anchor-point bone, using default position");
  return BesideFriend;
}

Task<> CharacterPage::MakeLivingAtlas(CancellationToken token) {
  if (livingAtlas) co_return;
  const Shared<Texture> loaded = living->LoadedPage();
  co_await MakeRoom(4 * std::size_t(loaded->Area().Size()));
  token.ThrowIfCancelled();
  livingAtlas = MakeShared<Texture>(*loaded, loaded->Area());
}

void CharacterPage::Close() {
  pieces->ClearPaintables();
  for (const auto& step : steps) step->ClearEntities();
  steps.clear();
  living = nullptr;
  livingFriend = nullptr;
  livingAtlas = nullptr;
}

}  // namespace App::Characters
