#include "App/Painting/Progress/SavedCanvas.h"

#include "App/Painting/Progress/IContentService.h"
#include "App/Painting/Progress/ReadSurface.h"
#include "App/Painting/Progress/TakePhoto.h"
#include "Async/Background.h"
#include "Async/Waits.h"
#include "Graphics/PictureFile.h"
#include "Scene/AppEvents.h"
#include "Storage/Folders.h"
#include "Storage/Png.h"
#include "Storage/SavedFile.h"
#include "Storage/Saves.h"

namespace App::Painting {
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

struct EncodedSurface {
  Ref<PaintableTexture> surface;
  std::uint64_t version = 0;
  CanvasSize size;
  Bytes file;
};

Task<EncodedSurface> EncodeSurface(Ref<PaintableTexture> surface) {
  SurfacePixels pixels = co_await ReadSurface(surface, {});
  const CanvasSize size{pixels.image->width, pixels.image->height};
  co_return EncodedSurface{surface, pixels.version, size, co_await Encode(std::move(pixels.image))};
}

Task<std::vector<EncodedSurface>> EncodeSurfaces(PaintableList surfaces) {
  std::vector<Task<EncodedSurface>> all;
  for (const auto& surface : surfaces) all.push_back(EncodeSurface(surface));
  std::vector<EncodedSurface> encoded;
  for (Task<EncodedSurface>& one : all) encoded.push_back(co_await std::move(one));
  co_return encoded;
}

// It is only for show: the drawing is saved without it rather than not at all.
Task<> AddPreviousIcon(FileSet& files, Path icon) {
  try {
    auto png = co_await RunInBackground([icon] { return Files::ReadIfThere(icon); });
    if (png) files.Add(PreviousIconFile, std::move(*png));
  } catch (const Failure& failure) {
    Log::Warning(failure.what());
  }
}

// None: there is no such file, or it is damaged.
Task<Shared<Texture>> LoadSurface(Path file, CancellationToken token) {
  const auto decode = [](const Bytes& png) { return std::make_shared<PictureFile>(DecodeImage(png)); };
  const auto image = co_await RunInBackground([file, decode] { return ReadSaved(file, decode); });
  token.ThrowIfCancelled();
  co_return image ? MakeShared<Texture>(*image) : nullptr;
}

}  // namespace

// A surface whose file is missing or damaged stays as it is. One that can't be read may be whole: then the
// picture doesn't open, so that nothing is painted over it.
Task<> SavedCanvas::Load(CancellationToken token) {
  const PaintableList surfaces = Surfaces();
  for (std::size_t i = 0; i < surfaces.size(); ++i)
    if (const Shared<Texture> picture = co_await LoadSurface(_folder / SurfaceFile(i), token))
      surfaces[i]->Load(*picture);
}

Task<> SavedCanvas::Save() {
  const int order = ++_savesBegun;
  FileSet files(_folder);
  const Task<Bytes> icon = Encode(std::make_shared<Image>(TakeIcon()));
  if (!AppEvents::Current().isGoingToPause) co_await NextFrame();
  std::vector<EncodedSurface> surfaces = co_await EncodeSurfaces(Surfaces());
  files.Add(IconFile, co_await icon);
  if (order < _newestSave) co_return;  // one that began later, for a pause, was quicker
  _newestSave = order;
  for (std::size_t i = 0; i < surfaces.size(); ++i) files.Add(SurfaceFile(i), std::move(surfaces[i].file));
  if (std::exchange(_keepsIcon, false)) co_await AddPreviousIcon(files, _folder / IconFile);
  co_await Saves::Current().Save(std::move(files));
  _canvas.KeepSize(surfaces.empty() ? CanvasSize() : surfaces.back().size);
  for (const EncodedSurface& saved : surfaces)
    if (saved.surface && saved.surface->Version() == saved.version) saved.surface->MarkSaved();
}

void SavedCanvas::Clear() {
  _keepsIcon = false;
  FileSet files(_folder);
  files.Remove(IconFile);
  files.Remove(PreviousIconFile);
  for (std::size_t i = 0; i < Surfaces().size(); ++i) files.Remove(SurfaceFile(i));
  Saves::Current().Save(std::move(files)).Forget();
}

Image SavedCanvas::TakeIcon() {
  for (const auto& surface : Surfaces()) surface->ExecuteCommands();
  return TakeIconOf(Container(), _iconCamera);
}

void RegisterSavedCanvas(Scope::Builder& builder, PaintableCanvasProvider& canvas,
                         const std::string& modeKey) {
  canvas.modeKey = modeKey;
  builder.RegisterInstance(canvas);
  builder.RegisterFactory<SavedCanvas>([modeKey](Scope& scope) {
    const std::string picture = scope.Resolve<IContentService>().FileName();
    return scope.Create<SavedCanvas>(Folders::Current().Saves(modeKey, picture));
  });
}

}  // namespace App::Painting
