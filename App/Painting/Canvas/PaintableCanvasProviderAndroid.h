#pragma once
#include "App/Painting/Canvas/AndroidCanvasTextureSizeProvider.h"
#include "App/Painting/Canvas/PaintablesController.h"

namespace App::Painting {

// Makes the scene's canvas from its template, as large as the screen asks for.
class PaintableCanvasProviderAndroid : public Engine::Component,
                                       public IPaintableCanvasProvider,
                                       public Engine::IInitializable,
                                       public Engine::IDisposable {
 public:
  Engine::SceneObject::Builder paintablesTemplate;  // adds a PaintablesController
  Engine::Required<Engine::SceneObject> canvasParent{*this, "canvasParent"};
  Engine::Required<Engine::Camera> camera{*this, "camera"};

  void Initialize() override;
  void Dispose() override;

  const PaintableList& Paintables() const override { return _controller->Paintables; }
  Engine::SceneObject& PaitablesContainer() const override { return _controller->Object(); }

 private:
  Engine::Needs<AndroidCanvasTextureSizeProvider> _sizeProvider{*this};
  Engine::Ref<PaintablesController> _controller;
};

}  // namespace App::Painting
