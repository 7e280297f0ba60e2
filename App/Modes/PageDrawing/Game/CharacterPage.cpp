/*
 * Builds the open character: its figure, the steps parsed from it, and the friend if there is one.
 * Open begins with Close, so it can be called again for another picture, and hands the figure's
 * page to the pieces once paint and steps are in place. The figures start hidden, with their place
 * and scale on the stage already worked out.
 */
#include "App/Modes/PageDrawing/Game/CharacterPage.h"

#include <algorithm>

#include "Async/MakeRoom.h"
#include "Core/Log.h"

namespace App::PageDrawing {
namespace {

constexpr int FigureOrder = 22, OptionalFigureOrder = 23;
constexpr float ScaleOnStage = 0.8f;
constexpr float Ceiling = CameraController::HomeSize - 0.2f;
constexpr Vec2 Feet{0, -4.2f};
constexpr float ScaleBesideFriend = 0.9f;
constexpr Vec2 BesideFriend{-3, 0}, FriendsPlace{3, 0};
constexpr const char* AnchorPointKey = "anchor-point";

// Smaller than usual when the action would lead out of the top of the screen.
Vec2 ScaleFor(const LivingCharacter& character, float usual, Vec2 feet = {}) {
  const float height = character.ReachOfAction().Max().y - feet.y;
  // If the space above the feet is 9 and the action reaches 12 high, the scale is 0.75 instead of
  // the usual 0.8. A height of 0 or less keeps the usual one.
  const float scale = height > 0 ? std::min(usual, (Ceiling - feet.y) / height) : usual;
  return {scale, scale};
}

}  // namespace

Vec2 CharacterPage::AtlasSize() const {
  _content->PrepareFigure();
  return _content->CurrentFigure->PrimaryMaterial()->GetTexture()->Size();
}

void CharacterPage::Open(Shared<Texture> paintedPage) {
  Close();
  _content->PrepareFigure();
  figure = AddFigure(FigureKey, _content->CurrentFigure, FigureOrder);
  figure->AnimationScale = ScaleFor(*figure, ScaleOnStage, Feet);
  // Scaling about the origin would lift the feet; this shift puts them back. At 0.8 they come to
  // -3.36, and the shift of -0.84 returns them to -4.2.
  figure->AnimationPosition = Feet * (1 - figure->AnimationScale.y);
  if (paintedPage) figure->ApplyAll(std::move(paintedPage));
  steps = figure->Parse();
  if (_content->OptionalFigure) {
    optionalFigure = AddFigure(OptionalFigureKey, _content->OptionalFigure, OptionalFigureOrder);
    // Replaces the place and scale for standing alone that were set above.
    figure->AnimationPosition = PositionBesideFriend();
    figure->AnimationScale = ScaleFor(*figure, ScaleBesideFriend);
    optionalFigure->AnimationScale = ScaleFor(*optionalFigure, 1, Feet);
    optionalFigure->AnimationPosition = FriendsPlace + Feet * (1 - optionalFigure->AnimationScale.y);
    optionalFigure->Hide();
  }
  figure->Hide();
  pieces->Init(data, figure->Page(), figure->LoadedPage());
  character->Place().SetPosition(Vec2{});
  character->Place().SetLocalScale(1);
  character->Object().SetActive(true);
}

std::shared_ptr<LivingCharacter> CharacterPage::AddFigure(const char* key,
                                                          std::shared_ptr<SkeletonAsset> asset, int order) {
  const auto made = MakeTracked<LivingCharacter>(*stage, key, std::move(asset), order);
  _players->AddFigure(key, *made);
  return made;
}

Vec2 CharacterPage::PositionBesideFriend() const {
  // The bone may lie on either side; the figure is put on the left in both cases, as the friend
  // stands on the right.
  if (const auto anchor = figure->FindBone(AnchorPointKey)) return {-std::abs(anchor->x), 0};
  Log::Error("The figure has no anchor-point bone, using default position");
  return BesideFriend;
}

Task<> CharacterPage::MakeLivingAtlas(CancellationToken token) {
  if (livingAtlas) co_return;
  const Shared<Texture> loaded = figure->LoadedPage();
  co_await MakeRoom(4 * std::size_t(loaded->Area().Size()));
  // The page may have been closed during the wait. The texture is held by its own share, but no
  // copy may be set for a figure that is gone.
  token.ThrowIfCancelled();
  livingAtlas = MakeShared<Texture>(*loaded, loaded->Area());
}

// Also works on a page that was never opened. Steps let go of their entities before the figure
// they were parsed from is released.
void CharacterPage::Close() {
  pieces->ClearPaintables();
  for (const auto& step : steps) step->ClearEntities();
  steps.clear();
  figure = nullptr;
  optionalFigure = nullptr;
  livingAtlas = nullptr;
}

}  // namespace App::PageDrawing
