#pragma once
#include "App/PaintingScreen/PaintingGameView.h"
#include "App/PaintingScreen/Picture/ColoringPicture.h"
#include "Assets/TemplateReference.h"

namespace App::PaintingScreen {

using namespace Engine;

// The open picture and the buttons around it.
class PictureGameView : public PaintingGameView {
 public:
  Required<SceneObject> cardParent{*this, "cardParent"};  // where the picture is placed

  // With all of its layers.
  Task<> SpawnCardView(TemplateReference cardTemplate, CancellationToken token);
  SceneObject& Card() const { return *_cardInstance; }
  SceneObject& GetBackgroundMask() const;
  // From then on the lines are part of what a snapshot of the paint shows.
  void PrepareStrokeToSnapshot(SceneObject& paintablesContainer) const;

 private:
  Ref<SceneObject> _cardInstance;
};

}  // namespace App::PaintingScreen
