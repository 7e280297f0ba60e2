#pragma once
#include "App/Game/GameMode.h"
#include "App/Menus/CardsGallery/CardData.h"
#include "App/PaintingScreen/Picture/PictureProgress.h"

namespace App::ThenColor {

using namespace Engine;

// What is kept of a picture: that its first stage is done, and its paint. The menu shows the last one that
// was saved changing from its previous icon to the new one. Each mode says where it keeps the first.
class ThenColorProgress : public PaintingScreen::PictureProgress {
 public:
  ThenColorProgress(Painting::SavedCanvas& canvas, PaintingScreen::PictureGameView& view,
                    const Menus::CardDataBase& picture, const Game::GameMode& mode)
      : PictureProgress(canvas, view), _mode(mode), _canvas(canvas), _picture(picture) {}

  virtual bool IsFirstStageCompleted() const = 0;
  // From then on the picture is worth its icon, even without paint. It is taken at once.
  void SaveFirstStageCompleted();
  void ClearProgress() override;

 protected:
  virtual void KeepFirstStageCompleted() = 0;
  const std::string& FileName() const { return _picture.FileName(); }

  bool HasChanges() const override { return _isCardModifiedInSession || PictureProgress::HasChanges(); }
  bool IsWorthSavingBlank() const override { return true; }  // it was won
  Task<> Save() override;
  void NoteUnsaved() override;

  const Game::GameMode& _mode;

 private:
  Painting::SavedCanvas& _canvas;
  const Menus::CardDataBase& _picture;
  bool _isCardModifiedInSession = false;
  bool _isPreviousIconKept = false;
};

}  // namespace App::ThenColor
