#pragma once
#include "App/Painting/Progress/DrawingProgressServiceAndroid.h"

namespace App::Painting {

// For modes whose menu reveals the new picture over the previous one.
class WrapperProgressService : public IDrawingProgressService,
                               public IPreviousImageService,
                               public Engine::IInitializable {
 public:
  explicit WrapperProgressService(Engine::Scope& scope)
      : _progressService(scope.Create<DrawingProgressServiceAndroid>()) {}

  void Initialize() override { _progressService->Initialize(); }
  Engine::Task<> SaveProgressAsync(Engine::CancellationToken token) override {
    return _progressService->SaveProgressAsync(token);
  }
  Engine::Task<> LoadProgressAsync(Engine::CancellationToken token) override {
    return _progressService->LoadProgressAsync(token);
  }
  void ClearProgress() override {
    DeletePreviousIcon();
    _progressService->ClearProgress();
  }

  // Both icons change with the next save, at once: the picture is never without one.
  void SetCurrentIconAsPrevious() override { _progressService->KeepIconAtNextSave(); }
  void DeletePreviousIcon() override { _progressService->DeletePreviousIcon(); }

 private:
  std::shared_ptr<DrawingProgressServiceAndroid> _progressService;
};

}  // namespace App::Painting
