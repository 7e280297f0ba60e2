#pragma once
#include "App/Menus/CardsGallery/GalleryCardView.h"
#include "App/Modes/StarsDrawing/Menu/MenuCharacterDataLoader.h"

namespace App::StarsDrawing {

// A character that sleeps in the sky, or the child's own drawing of it. Clouds hide the one that can't be had.
class StarsDrawingCardView : public Menus::GalleryCardView {
 public:
  Required<SceneObject> _clouds{*this, "_clouds"};  // inactive at first

  void Hang(int place);  // high and low by turns
  // The menu says when: those in sight come first.
  Task<> ShowPictureAsync(CancellationToken token);

  bool IsMissing() const { return _clouds->IsActiveSelf(); }
  void TryAgain();

 protected:
  void LoadIcon(const Menus::ICardData&) override {}
  Task<> LoadIconAsync(Path path, CancellationToken token) override;

 private:
  Task<> ShowCharacterAsync(CancellationToken token);

  Needs<MenuCharacterDataLoader> _loader{*this};
};

// The template "StarsDrawingCard".
void DefineStarsCard();

}  // namespace App::StarsDrawing
