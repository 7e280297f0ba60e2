#pragma once
#include "App/Menus/CardsGallery/GalleryCardView.h"

namespace App::Scratch {

using namespace Engine;

// Shows the child's drawing over the one before it, or over the picture's icon.
class ScratchGalleryCardView : public Menus::GalleryCardView {
 public:
  Required<UI::Image> _previousIcon{*this, "_previousIcon"};

 protected:
  void LoadIcon(const Menus::ICardData& data) override;

 private:
  Task<> LoadPreviousIconAsync(Path path, CancellationToken token);
};

// The template "ScratchCard".
void DefineScratchCard();

}  // namespace App::Scratch
