#pragma once
#include "App/Painting/Canvas/PaintablesController.h"
#include "App/Painting/Canvas/StoredCanvasSize.h"

namespace App::Painting {

// Makes the scene's canvas from its template, as large as the screen asks for.
class PaintableCanvasProvider : public Engine::Component,
                                public Engine::IInitializable,
                                public Engine::IDisposable {
 public:
  Engine::SceneObject::Builder paintablesTemplate;  // adds a PaintablesController
  Engine::Required<Engine::SceneObject> canvasParent{*this, "canvasParent"};
  Engine::Required<Engine::Camera> camera{*this, "camera"};
  std::string modeKey;  // a mode's canvases get the size that its last one was saved with

  void Initialize() override;
  void Dispose() override;

  const PaintableList& Paintables() const { return _controller->paintables; }
  Engine::SceneObject& PaintablesContainer() const { return _controller->Object(); }
  void KeepSize(CanvasSize size) const { StoredCanvasSize(modeKey).SaveSize(size); }

 private:
  Engine::Ref<PaintablesController> _controller;
};

}  // namespace App::Painting
