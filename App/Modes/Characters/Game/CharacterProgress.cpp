#include "App/Modes/Characters/Game/CharacterProgress.h"

#include "App/Game/Effects/AnimExtensions.h"
#include "App/Modes/Characters/Page/PaintedAtlas.h"
#include "App/Painting/Progress/EncodeOverFrames.h"
#include "App/Painting/Progress/TakePhoto.h"
#include "App/Shell/SavedPaintFlag.h"
#include "Async/Background.h"
#include "Async/Waits.h"
#include "Core/Finally.h"
#include "Graphics/PictureFile.h"
#include "Painting/PaintingState.h"
#include "Storage/Folders.h"
#include "Storage/Png.h"
#include "Storage/SavedFile.h"
#include "Storage/Saves.h"

namespace App::Characters {

using Game::State;

namespace {

constexpr int SizeOfIcon = 512;
constexpr float Margin = 1.3f;

std::shared_ptr<PictureFile> DecodeAtlas(const Bytes& png, Vec2 size) {
  Image image = DecodeImage(png);
  if (Vec2{float(image.width), float(image.height)} != size)
    throw Failure("it is of another version of the character");
  return std::make_shared<PictureFile>(std::move(image));
}

}  // namespace

Path CharacterProgress::Folder() const {
  return Folders::Current().Saves(_chosen.worldName, _chosen.name).parent_path();
}

bool CharacterProgress::IsTraced() const {
  return _states.CurrentState() == State::Coloring || _states.CurrentState() == State::Animation;
}

Task<Shared<Texture>> CharacterProgress::LoadAtlas(CancellationToken token) {
  const Vec2 size = _page.AtlasSize();
  const auto saved = co_await RunInBackground([file = Folder() / AtlasName(), size] {
    return ReadSaved(file, [size](const Bytes& png) { return DecodeAtlas(png, size); });
  });
  token.ThrowIfCancelled();
  if (!saved) co_return nullptr;
  const auto atlas = MakeShared<Texture>(*saved);
  atlas->Arrive();
  co_await NextFrame(token);  // so large a texture has taken this one
  co_return atlas;
}

CharacterProgress::Work CharacterProgress::CurrentWork() const {
  if (!IsTraced()) return {_chosen.name, _tracing.CurrentStep(), {}};
  Work work{_chosen.name, _page.StepCount(), {}};
  ForEachPiece(_page.steps, [&](const Piece& piece) {
    if (!piece.fill || !piece.fill->view) return;
    const auto* paint = piece.fill->view->Object().GetComponent<PaintableTexture>();
    if (paint) work.paint.push_back(paint->Version());
  });
  return work;
}

bool CharacterProgress::HasNewPaint() const {
  if (!HasChanges()) return false;
  const Work work = CurrentWork();
  return work.steps > 0 && work != _saved;
}

std::size_t CharacterProgress::RoomToSave() const {
  return HasChanges() ? 4 * std::size_t(_page.living->LoadedPage()->Area().Size()) : 0;
}

void CharacterProgress::Forget() {
  ++_lastOrder;
  _saved = {};
  _chosen.savedStep = -1;
  if (_page.HasOptional()) return;
  FileSet files(Folder());
  files.Remove(AtlasName());
  files.Remove(IconName());
  files.Remove(TracingProgress::RecordName(_chosen.name));
  Saves::Current().Save(files).Forget();
  _steps.SaveStep(_chosen.worldName, _chosen.name, -1);
}

Task<> CharacterProgress::Save() {
  if (_states.CurrentState() == State::Animation) SavedPaintFlag::IsPaintSaved() = true;
  PaintingState::Current().ExecuteCommands();
  const int order = ++_lastOrder;
  const Work work = CurrentWork();
  const int stepToGoOn = IsTraced() ? -1 : work.steps;
  const std::string world = _chosen.worldName, name = _chosen.name;
  const std::int32_t drawing = _chosen.Drawing();
  FileSet files(Folder());
  co_await AddPicturesTo(files);
  if (order != _lastOrder) co_return;  // begun anew meanwhile, or saved anew for a pause
  _steps.AddStepTo(files, world, name, stepToGoOn, drawing);
  co_await Saves::Current().Save(std::move(files));
  if (order != _lastOrder) co_return;
  _saved = work;
  _steps.SaveStep(world, name, stepToGoOn);
}

// Of the moment when it begins: the child goes on meanwhile.
Task<> CharacterProgress::AddPicturesTo(FileSet& files) {
  const std::string atlasName = AtlasName(), iconName = IconName();
  const auto icon = IsTraced() ? Painting::Encode(std::make_shared<Image>(GetSnapshot())) : Task<Bytes>();
  auto atlas = AtlasToKeep(*_page.living->LoadedPage(), _page.steps, CurrentWork().steps);
  files.Add(atlasName, co_await Painting::EncodeOverFrames(std::move(atlas)));
  if (icon.IsStarted()) files.Add(iconName, co_await icon);
}

Image CharacterProgress::GetSnapshot() {
  SceneObject& character = _page.character->Object();
  const Finally back([&, wasActive = character.IsActiveSelf()] { character.SetActive(wasActive); });
  character.SetActive(true);
  ForEachPiece(_page.steps, [](const Piece& piece) {  // a blinking hint is no part of the picture
    if (piece.fill && piece.fill->view) piece.fill->view->SetColor(White);
  });
  const Rect bounds = Game::GetBounds(*_page.pieces->boxPaintings);
  const float side = std::max(bounds.width, bounds.height) * Margin;
  return Painting::TakePhotoOf(character, Rect::Around(bounds.Center(), {side, side}), _snapCamera,
                               SizeOfIcon);
}

}  // namespace App::Characters
