#pragma once
#include "App/Menus/ScrollPositionSaverService.h"
#include "App/ModeMenu/ModeAnimationPlayer.h"
#include "App/ModeMenu/ModeMenuNewContentChecker.h"
#include "App/Sounds/CommonSounds.h"
#include "App/Sounds/MusicService.h"

namespace App::ModeMenu {

// The grid of cards: one row as long as all fit in it, else two, and those scroll when there are too many.
// The upper right corner is the parents' button's.
class ModeMenuView : public Component {
 public:
  struct GridPadding {
    float left = 0, right = 0;
  };

  Event<const std::string&> onModeSelect;  // with the scene to open
  Required<UI::ScrollRect> scrollRect{*this, "scrollRect"};
  Required<UI::Grid> grid{*this, "grid"};
  Vec2 cell{390, 482}, spacing{40, 28};
  GridPadding tabletGridPadding{180, -400}, phoneGridPadding{330, -250};

  Task<> SpawnCardsAsync(const ModeMenuSettings& settings);

  void OnCreated() override { _musicService->ApplyMenuMusic(); }
  void OnStart() override;

 private:
  Task<> SpawnCardAsync(const ModeSettings& mode);
  void ArrangeGrid();
  float LargestScaleOf(int columns, int rows) const;
  float ScaleToFit(int columns, int rows, Vec2 margins) const;
  Vec2 SizeOfCards(int columns, int rows) const;
  void ScaleCards(float scale);
  void KeepBelowCorner(int rows);
  void ArrangeToScroll();
  void ArrangeAll(int columns, int rows, float scale);
  void CentreLastRow(int columns);
  void ChooseMode(ModeMenuCardView& card) { ChooseModeAsync(card).Forget(); }
  Task<> ChooseModeAsync(Ref<ModeMenuCardView> card);

  Needs<ModeAnimationPlayer> _modeAnimationPlayer{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  Needs<ModeMenuNewContentChecker> _newContentChecker{*this};
  Needs<Shell::FirstLaunchInfoService> _firstLaunchInfo{*this};
  Needs<Sounds::MusicService> _musicService{*this};
  Needs<Menus::IScrollPositionSaverService> _scrollPositionSaver{*this};
  ModeAnimationPlayer::Cards _cards;
};

}  // namespace App::ModeMenu
