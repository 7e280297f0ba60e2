#pragma once
#include "App/Menus/CardsGallery/GalleryCardView.h"
#include "UI/CanvasGroup.h"

namespace App::FreeDrawing {

using namespace Engine;

// A sheet in the menu. Its picture is read when it comes into view and freed far out of it: there may be
// hundreds.
class FreeDrawingCardView : public Menus::GalleryCardView {
 public:
  static constexpr float FadeTime = 0.25f;
  static constexpr float ViewsKept = 1;  // on each side of what is seen

  Required<UI::CanvasGroup> _deleteIcon{*this, "_deleteIcon"};  // it can be marked
  Required<UI::CanvasGroup> _deleteSkin{*this, "_deleteSkin"};  // it is marked

  void ShowCanDeleteIcon();
  void MarkAsDeleted(bool isMarked);
  void UnmarkAsDeletable();

 protected:
  void LoadIcon(const Menus::ICardData& data) override;

 private:
  Task<> LoadIconInViewAsync(CancellationToken token);
  void FreeIcon();
  bool IsWithin(float views) const;

  bool _isLoaded = false;
};

// The template "FreeDrawingCard".
void DefineFreeDrawingCard();

}  // namespace App::FreeDrawing
