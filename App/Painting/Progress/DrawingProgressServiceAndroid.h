#pragma once
#include "App/Painting/Canvas/AndroidCanvasTextureSizeProvider.h"
#include "App/Painting/Canvas/IPaintableCanvasProvider.h"
#include "App/Painting/Progress/IContentService.h"
#include "App/Painting/Progress/IDrawingProgressService.h"
#include "App/Painting/Progress/ISnapshotService.h"
#include "Storage/FileSet.h"

namespace App::Painting {

// Keeps the picture as a folder of PNG files: "icon.png" for the menus and "texture_0.png",
// "texture_1.png"... for the surfaces. A save, with at most one picture read from the graphics device in a
// frame:
// 1. The icon is photographed, then each surface is read.
// 2. Meanwhile workers encode what was read.
// 3. All files are saved as one set: all of them or none. If the disk refuses, they wait in memory.
// 4. What was read counts as saved; strokes made meanwhile don't.
class DrawingProgressServiceAndroid : public Engine::Tracked,
                                      public IDrawingProgressService,
                                      public IPreviousImageService,
                                      public Engine::IInitializable,
                                      public Engine::FinishesItsFlows {
 public:
  DrawingProgressServiceAndroid(IGameKeyProvider& gameKeyProvider, IContentServiceProvider& contentProvider,
                                ISnapshotService& snapshotService, IPaintableCanvasProvider& canvas,
                                AndroidCanvasTextureSizeProvider& sizeProvider)
      : _gameKeyProvider(gameKeyProvider),
        _contentProvider(contentProvider),
        _snapshotService(snapshotService),
        _canvas(canvas),
        _sizeProvider(sizeProvider) {}

  void Initialize() override;
  Engine::Task<> SaveProgressAsync(Engine::CancellationToken token) override;
  Engine::Task<> LoadProgressAsync(Engine::CancellationToken token) override;
  void ClearProgress() override;
  Engine::Image TakeSnapshot() override;

  // As "icon_previous.png", with the next save: the picture is never without an icon.
  void SetCurrentIconAsPrevious() override { _keepsIcon = true; }
  void DeletePreviousIcon() override;

 private:
  struct SurfaceRead;
  // None: there is no such file, or it is damaged.
  static Engine::Task<Engine::Shared<Engine::Texture>> LoadSurface(Engine::Path file,
                                                                   Engine::CancellationToken token);
  Engine::Task<> AddPreviousIcon(Engine::FileSet& files);
  Engine::Task<std::vector<SurfaceRead>> ReadSurfaces(Engine::CancellationToken token);

  IGameKeyProvider& _gameKeyProvider;
  IContentServiceProvider& _contentProvider;
  ISnapshotService& _snapshotService;
  IPaintableCanvasProvider& _canvas;
  AndroidCanvasTextureSizeProvider& _sizeProvider;
  Engine::Path _folder;
  bool _keepsIcon = false;
  int _savesBegun = 0, _newestSave = 0;
};
using WrapperProgressService = DrawingProgressServiceAndroid;

}  // namespace App::Painting
