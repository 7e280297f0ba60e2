#pragma once
#include "App/PaintingScreen/NumberPalette/NumberButton.h"
#include "App/Sounds/CommonSounds.h"

namespace App::PaintingScreen {

// A shelf with one column of NumberButtons that slides in from the right edge:
//
// 1. While it is hidden it is filled: PreparePlace for each button, then FitButtons.
// 2. PlaceButtons puts the buttons where their places are, Show slides the shelf in.
// 3. When a colour is used up its button disappears and CloseGapAsync lets the others move together.
// 4. Hide slides it out.
//
// A mode says how far its shelf comes in and how that sounds.
class NumberPaletteView : public Component {
 public:
  static constexpr float LargestButton = 150, Gap = 10;

  // Of the screen's height: how far the shelf comes in.
  struct Shares {
    float tablet = 0, phone = 0;
  };

  Required<UI::RectTransform> toolsShelf{*this, "toolsShelf"};
  Required<UI::RectTransform> buttonBody{*this, "buttonBody"};    // squashes
  Required<UI::RectTransform> buttonFrame{*this, "buttonFrame"};  // as large as the column
  Required<SceneObject> buttonContainer{*this, "buttonContainer"};
  Required<UI::Stack> placeholderContainer{*this, "placeholderContainer"};
  float distanceToInstantHide = 5;
  Vec2 buttonCellSize{LargestButton, LargestButton};
  EaseFunction easeShow = Ease::OutSine, easeHide = Ease::InSine;
  float animationTime = 0.5f;
  float sizeDeltaChangeDuration = 0.5f, scaleReductionDuration = 0.5f, scaleIncreaseDuration = 0.5f;

  SceneObject& ButtonContainer() const { return *buttonContainer; }
  SceneObject& PlaceholderContainer() const { return placeholderContainer->Object(); }

  // The button's place, made when it has none yet.
  void PreparePlace(NumberButton& button, bool isActive = true);
  // As large as so many fit on the screen.
  void FitButtons(int count);
  void PlaceButtons();
  Task<> CloseGapAsync();

  void Show();
  Task<> Hide(CancellationToken token, bool withAnimation);
  Task<> CloseFrameAsync();
  void FitFrame();

  void OnCreated() override;

 protected:
  virtual Shares ShownShares() const = 0;
  virtual void PlayShowSound() { _commonSounds->PlaySound_ShelfAppear(); }

  Needs<Sounds::CommonSounds> _commonSounds{*this};

 private:
  float ShownX() const;
  float HiddenX() const { return toolsShelf->Size().x; }
  void KeepPlace();
  std::vector<NumberButton*> Buttons() const;
};

// Shelf, column and frame on a canvas. The pivot says by which of its points the shelf is held: with UI::Left
// its share is what can be seen of it, with UI::Center half of that.
void FillNumberPalette(UI::Parent canvas, NumberPaletteView& view, Vec2 pivot);

}  // namespace App::PaintingScreen
