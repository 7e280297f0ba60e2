#pragma once
#include "App/Painting/Canvas/PaintablesController.h"

namespace App::Painting {

// The same for another family of devices, by memory instead of the screen. No scene uses it so far.
class PaintableCanvasProviderIOS : public Engine::Component,
                                   public IPaintableCanvasProvider,
                                   public Engine::IInitializable,
                                   public Engine::IDisposable {
 public:
  Engine::SceneObject::Builder paintablesTemplate;

  void Initialize() override;
  void Dispose() override;

  const PaintableList& Paintables() const override { return controller_->Paintables; }
  Engine::SceneObject& PaitablesContainer() const override { return controller_->Object(); }

 private:
  Engine::Ref<PaintablesController> controller_;
};

}  // namespace App::Painting
