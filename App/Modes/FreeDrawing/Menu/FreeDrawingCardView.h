#pragma once
#include "App/Menus/CardsGallery/GalleryCardView.h"
#include "App/Modes/FreeDrawing/Menu/ScrollItemVisibility.h"
#include "UI/CanvasGroup.h"

namespace App::FreeDrawing {

using namespace Engine;

// A sheet in the menu. Its picture is read when it comes into view and freed far out of it: there may be
// hundreds.
class FreeDrawingCardView : public Menus::GalleryCardView {
 public:
  static constexpr float FadeTime = 0.25f;

  Required<ScrollItemVisibility> _itemVisibility{*this, "_itemVisibility"};
  Required<UI::CanvasGroup> _deleteIcon{*this, "_deleteIcon"};  // it can be marked
  Required<UI::CanvasGroup> _deleteSkin{*this, "_deleteSkin"};  // it is marked

  void ShowCanDeleteIcon();
  void MarkAsDeleted(bool isMarked);
  void UnmarkAsDeletable();

 protected:
  void LoadIcon(const Menus::ICardData& data) override;
  Task<> LoadIconAsync(Path path, CancellationToken token) override;

 private:
  void LoadDrawing();
  void FreeIcon();

  bool _isLoaded = false;
};

// The template "FreeDrawingCard".
void DefineFreeDrawingCard();

}  // namespace App::FreeDrawing
