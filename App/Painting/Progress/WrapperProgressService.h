#pragma once
#include "App/Painting/Progress/DrawingProgressServiceAndroid.h"

namespace App::Painting {

// For modes whose menu reveals the new picture over the previous one.
class WrapperProgressService : public IDrawingProgressService,
                               public IPreviousImageService,
                               public Engine::IInitializable {
 public:
  explicit WrapperProgressService(Engine::Scope& scope)
      : progressService_(scope.Create<DrawingProgressServiceAndroid>()) {}

  void Initialize() override { progressService_->Initialize(); }
  Engine::Task<> SaveProgressAsync(Engine::CancellationToken token) override {
    return progressService_->SaveProgressAsync(token);
  }
  Engine::Task<> LoadProgressAsync(Engine::CancellationToken token) override {
    return progressService_->LoadProgressAsync(token);
  }
  void ClearProgress() override {
    DeletePreviousIcon();
    progressService_->ClearProgress();
  }

  // Both icons change with the next save, at once: the picture is never without one.
  void SetCurrentIconAsPrevious() override { progressService_->KeepIconAtNextSave(); }
  void DeletePreviousIcon() override { progressService_->DeletePreviousIcon(); }

 private:
  std::shared_ptr<DrawingProgressServiceAndroid> progressService_;
};

}  // namespace App::Painting
