#include "App/Painting/Progress/DrawingProgressServiceAndroid.h"

#include "App/Painting/Progress/ReadSurface.h"
#include "Async/Background.h"
#include "Async/Waits.h"
#include "Scene/AppEvents.h"
#include "Scene/Scenes.h"
#include "Storage/Folders.h"
#include "Storage/Png.h"
#include "Storage/SavedFile.h"
#include "Storage/Saves.h"

namespace App::Painting {

using namespace Engine;

namespace {

constexpr const char* IconFile = "icon.png";
constexpr const char* PreviousIconFile = "icon_previous.png";
std::string SurfaceFile(std::size_t index) { return "texture_" + std::to_string(index) + ".png"; }

// The worker also gives the memory back, which takes long for so much.
Task<Bytes> Encode(std::shared_ptr<const Image> image) {
  return RunInBackground([image = std::move(image)]() mutable {
    const auto own = std::move(image);
    return EncodePng(*own);
  });
}

}  // namespace

struct DrawingProgressServiceAndroid::SurfaceRead {
  Ref<PaintableTexture> surface;
  std::uint64_t version = 0;
  CanvasSize size;
  Bytes file;

  static Task<SurfaceRead> Of(Ref<PaintableTexture> surface, CancellationToken token) {
    SurfacePixels pixels = co_await ReadSurface(surface, token);
    const CanvasSize size{pixels.image->width, pixels.image->height};
    co_return SurfaceRead{surface, pixels.version, size, co_await Encode(std::move(pixels.image))};
  }
};

void DrawingProgressServiceAndroid::Initialize() {
  _folder =
      Folders::Current().Saves(_gameKeyProvider.GameKey(), _contentProvider.ContentService().FileName());
}

Task<> DrawingProgressServiceAndroid::SaveProgressAsync(CancellationToken token) {
  const int order = ++_savesBegun;
  FileSet files(_folder);
  const Task<Bytes> icon = Encode(std::make_shared<Image>(TakeSnapshot()));
  if (!AppEvents::Current().isGoingToPause) co_await NextFrame();
  std::vector<SurfaceRead> surfaces = co_await ReadSurfaces(token);
  files.Add(IconFile, co_await icon);
  if (order < _newestSave) co_return;  // one that began later, for a pause, was quicker
  _newestSave = order;
  for (std::size_t i = 0; i < surfaces.size(); ++i) files.Add(SurfaceFile(i), std::move(surfaces[i].file));
  if (std::exchange(_keepsIcon, false)) co_await AddPreviousIcon(files);
  co_await Saves::Current().Save(std::move(files));
  _sizeProvider.SaveSize(surfaces.empty() ? CanvasSize() : surfaces.back().size);
  for (const SurfaceRead& read : surfaces)
    if (read.surface && read.surface->Version() == read.version) read.surface->MarkSaved();
}

Image DrawingProgressServiceAndroid::TakeSnapshot() {
  for (const auto& surface : _canvas.Paintables()) surface->ExecuteCommands();
  return _snapshotService.GetSnapshot(_contentProvider.ContentService().FileName() + "_icon",
                                      _canvas.PaitablesContainer());
}

Task<> DrawingProgressServiceAndroid::AddPreviousIcon(FileSet& files) {
  auto icon = co_await RunInBackground(
      [file = _folder / IconFile] { return ReadSaved(file, [](const Bytes& png) { return png; }); });
  if (icon) files.Add(PreviousIconFile, std::move(*icon));
}

Task<std::vector<DrawingProgressServiceAndroid::SurfaceRead>> DrawingProgressServiceAndroid::ReadSurfaces(
    CancellationToken token) {
  std::vector<Task<SurfaceRead>> all;
  for (const auto& surface : _canvas.Paintables()) all.push_back(SurfaceRead::Of(surface, token));
  std::vector<SurfaceRead> reads;
  for (Task<SurfaceRead>& read : all) reads.push_back(co_await std::move(read));
  co_return reads;
}

// A surface whose file is missing or damaged stays as it is. One that can't be read may be whole: then the
// picture doesn't open, so that nothing is painted over it.
Task<> DrawingProgressServiceAndroid::LoadProgressAsync(CancellationToken token) {
  const PaintableList surfaces = _canvas.Paintables();
  for (std::size_t i = 0; i < surfaces.size(); ++i)
    if (const Shared<Texture> picture = co_await LoadSurface(_folder / SurfaceFile(i), token))
      surfaces[i]->Load(*picture);
}

Task<Shared<Texture>> DrawingProgressServiceAndroid::LoadSurface(Path file, CancellationToken token) {
  const auto image = co_await RunInBackground(
      [file] { return ReadSaved(file, [](const Bytes& png) { return DecodeImage(png); }); });
  token.ThrowIfCancelled();
  co_return image ? MakeShared<Texture>(*image) : nullptr;
}

void DrawingProgressServiceAndroid::ClearProgress() {
  DeletePreviousIcon();
  if (!Files::Exists(_folder)) return Files::Delete(_folder);  // a first save may be on its way there
  FileSet files(_folder);
  files.Remove(IconFile);
  for (std::size_t i = 0; i < _canvas.Paintables().size(); ++i) files.Remove(SurfaceFile(i));
  Saves::Current().Save(std::move(files)).Forget();
}

void DrawingProgressServiceAndroid::DeletePreviousIcon() {
  _keepsIcon = false;
  Files::Delete(_folder / PreviousIconFile);
}

}  // namespace App::Painting
