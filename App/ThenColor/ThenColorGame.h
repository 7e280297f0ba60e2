#pragma once
#include "App/PaintingScreen/PaintingGame.h"
#include "App/ThenColor/ThenColorGameController.h"

namespace App::ThenColor {

// A PaintingGame with a first stage of the mode's own:
//
//   const auto parts = AddThenColorGame(game, controller, view);
//   game.AddScope([parts](Scope::Builder& builder) {
//     RegisterThenColorGame<ChosenScratch>(builder, parts);
//     ...
//   });
//
// The mode adds to the scope its FirstStage and its ThenColorProgress.
struct ThenColorParts {
  PaintingScreen::PaintingGameParts game;
  Ref<ThenColorView> view;
  Ref<PaintingScreen::LayerSelection> layers;
  Ref<PaintingScreen::PageFlipAnimator> pageFlip;
};

ThenColorParts AddThenColorGame(SceneObject& game, ThenColorGameController& controller, ThenColorView& view);
void RegisterStages(Scope::Builder& builder, const ThenColorParts& parts);

template <class Chosen>
void RegisterThenColorGame(Scope::Builder& builder, const ThenColorParts& parts) {
  PaintingScreen::RegisterGameView<Chosen>(builder, *parts.game.view);
  const auto& picture = Scenes::Current().AppScope()->Resolve<Chosen>();
  builder.RegisterInstance<const Menus::CardDataBase>(picture.Data());
  RegisterStages(builder, parts);
}

}  // namespace App::ThenColor
