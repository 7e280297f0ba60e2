/*
 * Keeps the child's work on disk and brings it back. CurrentWork sums up what is done, and
 * HasNewPaint compares it with _saved, the last work written. Save reads the atlas, encodes it in
 * the background and writes pictures and record as one set of files. SaveOverFramesAsync spreads
 * the reading over frames and hands the result to Save through _taken, while Forget deletes the
 * files and marks saves under way as outdated.
 */
#include "App/Modes/PageDrawing/Game/CharacterProgress.h"

#include "App/Game/Effects/AnimExtensions.h"
#include "App/Painting/Progress/TakePhoto.h"
#include "App/Shell/SavedPaintFlag.h"
#include "Async/Background.h"
#include "Async/Waits.h"
#include "Core/Finally.h"
#include "Graphics/PictureFile.h"
#include "Storage/Folders.h"
#include "Storage/Png.h"
#include "Storage/SavedFile.h"
#include "Storage/Saves.h"

namespace App::PageDrawing {

using Game::State;

namespace {

constexpr int SizeOfIcon = 512;
constexpr float Margin = 1.3f;

std::shared_ptr<PictureFile> DecodeAtlas(const Bytes& png, Vec2 size) {
  Image image = DecodeImage(png);
  // Steps are found by their place in the atlas, so a picture of another size can't be used for
  // this figure.
  if (Vec2{float(image.width), float(image.height)} != size)
    throw Failure("it is of another version of the character");
  return std::make_shared<PictureFile>(std::move(image));
}

}  // namespace

Path CharacterProgress::Folder() const {
  return Folders::Current().Saves(_content.CurrentPack, _content.CurrentLevel).parent_path();
}

bool CharacterProgress::IsTraced() const {
  return _states.CurrentState() == State::Coloring || _states.CurrentState() == State::Animation;
}

Task<Shared<Texture>> CharacterProgress::LoadAtlas(CancellationToken token) {
  const Vec2 size = _page.AtlasSize();
  // Path and size are copied into the task, which runs in the background without touching the page
  // or the content.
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
  // Before all is traced the number of steps is enough to tell works apart; paint versions are
  // gathered afterwards.
  if (!IsTraced()) return {_content.CurrentLevel, _tracing.CurrentStep(), {}};
  Work work{_content.CurrentLevel, _page.StepCount(), {}};
  ForEachPiece(_page.steps, [&](const Piece& piece) {
    if (!piece.Fill || !piece.Fill->View) return;
    const auto* paint = piece.Fill->View->Object().GetComponent<PaintableTexture>();
    if (paint) work.paint.push_back(paint->Version());
  });
  return work;
}

bool CharacterProgress::HasNewPaint() const {
  if (!HasChanges()) return false;
  const Work work = CurrentWork();
  // With 12 steps and paint versions 3 and 1 saved, one more change to the first piece gives 4 and
  // 1, which counts as new. Work without a finished step doesn't.
  return work.steps > 0 && work != _saved;
}

void CharacterProgress::Forget() {
  // Tells a Save that is still waiting that its work no longer counts.
  ++_timesForgotten;
  _saved = {};
  _content.SavedStep = -1;
  // Pictures with a friend are never saved, so there are no files to remove.
  if (_page.HasOptional()) return;
  FileSet files(Folder());
  files.Remove(AtlasName());
  files.Remove(IconName());
  files.Remove(DrawingProgressService::RecordName(_content.CurrentLevel));
  Saves::Current().Save(files).Forget();
  _steps.SaveDrawingProgressStep(_content.CurrentPack, _content.CurrentLevel, -1);
}

Task<> CharacterProgress::SaveOverFramesAsync(CancellationToken token) {
  if (!HasChanges()) co_return;
  const Work work = CurrentWork();
  AtlasToKeep atlas = TakeAtlas();
  do co_await NextFrame(token);
  while (atlas.ReadNext());
  // The parts were read in different frames. If the child has worked on meanwhile they may not
  // belong together, so they are dropped and nothing is saved.
  if (!HasChanges() || CurrentWork() != work) co_return;
  _taken = {std::move(atlas), IsTraced() ? GetSnapshot() : Image()};
  const Task<> saved = SaveProgressAsync();
  _taken = std::nullopt;  // a save that has to wait takes them itself
  co_await saved;
}

AtlasToKeep CharacterProgress::TakeAtlas() const {
  return {_page.figure->LoadedPage(), _page.steps, IsTraced() ? _page.StepCount() : _tracing.CurrentStep()};
}

Task<> CharacterProgress::Save() {
  if (_states.CurrentState() == State::Animation) SavedPaintFlag::IsPaintSaved() = true;
  // Everything about the picture is read before the first wait, since another level may be open by
  // the time the files are written.
  const int visit = _timesForgotten;
  const Work work = CurrentWork();
  const bool isTraced = IsTraced();
  // Both a finished picture and a forgotten one are recorded as -1: neither has a step to go on
  // from.
  const int stepToGoOn = isTraced ? -1 : _tracing.CurrentStep();
  const std::string pack = _content.CurrentPack, level = _content.CurrentLevel;
  const std::int32_t drawing = _content.Drawing();
  FileSet files(Folder());
  const std::string atlasName = AtlasName(), iconName = IconName();
  Pictures pictures = _taken ? *std::exchange(_taken, std::nullopt)
                             : Pictures{TakeAtlas(), isTraced ? GetSnapshot() : Image()};
  while (pictures.atlas.ReadNext()) continue;
  auto encoded = co_await RunInBackground([taken = std::move(pictures)] {
    return std::pair(EncodePng(taken.atlas.Pixels()),
                     taken.icon.bytes.empty() ? Bytes() : EncodePng(taken.icon));
  });
  files.Add(atlasName, std::move(encoded.first));
  if (isTraced) files.Add(iconName, std::move(encoded.second));
  _steps.AddStepTo(files, pack, level, stepToGoOn, drawing);
  co_await Saves::Current().Save(std::move(files));
  if (visit != _timesForgotten) co_return;  // begun anew meanwhile
  // This is the work as it was when the save began, so paint added during the writing still counts
  // as new.
  _saved = work;
  _steps.SaveDrawingProgressStep(pack, level, stepToGoOn);
}

Image CharacterProgress::GetSnapshot() {
  SceneObject& character = _page.character->Object();
  // Puts the character back to shown or hidden however the method ends, also when taking the photo
  // fails.
  const Finally back([&, wasActive = character.IsActiveSelf()] { character.SetActive(wasActive); });
  character.SetActive(true);
  ForEachPiece(_page.steps, [](const Piece& piece) {  // a blinking hint is no part of the picture
    if (piece.Fill && piece.Fill->View) piece.Fill->View->SetColor(White);
  });
  const Rect bounds = Game::GetBounds(*_page.pieces->BoxPaintings);
  // A square around the longer side with some room: bounds of 4 by 6 give a side of 7.8.
  const float side = std::max(bounds.width, bounds.height) * Margin;
  return Painting::TakePhotoOf(character, Rect::Around(bounds.Center(), {side, side}), _snapCamera,
                               SizeOfIcon);
}

}  // namespace App::PageDrawing
