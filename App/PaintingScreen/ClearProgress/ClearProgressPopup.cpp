#include "App/PaintingScreen/ClearProgress/ClearProgressPopup.h"

#include "App/Game/Effects/AnimExtensions.h"
#include "App/Popups/QuestionLooks.h"
#include "Skeleton/SkeletonGraphic.h"

namespace App::PaintingScreen {
namespace {

using Popups::Answer;

class SwallowingBin : public Component {
 public:
  Required<UI::SkeletonGraphic> bin{*this, "bin"};

  void Begin() {
    _commonSounds->PlaySound_PopupAppear();
    Swallow(_swallowing.Restart()).Forget();
  }
  void End(Answer) {
    Stop();
    _commonSounds->PlaySound_PopupDisappear();
  }
  void OnDestroyed() override { Stop(); }

 private:
  Task<> Swallow(CancellationToken token) {
    while (!token.IsCancelled()) {
      _commonSounds->PlaySound_PopupBinAnimation();
      co_await Game::PlayAnimationAsync(*bin, "animation", token);
    }
  }
  void Stop() {
    _commonSounds->StopSound_PopupBinAnimation();
    _swallowing.Cancel();
  }

  Needs<Sounds::CommonSounds> _commonSounds{*this};
  CancellationSource _swallowing;
};

}  // namespace

Popups::QuestionWindow& AddClearProgressPopup(UI::Parent parent) {
  SceneObject& popup = UI::AddObject(parent, "Clear Popup");
  Popups::QuestionWindow& question = Popups::BuildQuestionWindow(popup, {900, 640});
  question.yesSound = &Sounds::CommonSounds::PlaySound_BackTap;
  UI::Image& panel = UI::AddImage(*question.window, "Panel", "UI/PopupWindow").Stretch();
  auto& shown = popup.AddComponent<SwallowingBin>();
  shown.bin = UI::Add<UI::SkeletonGraphic>(panel, "Bin").Untouchable().At(0, -50);
  shown.bin->SetAsset(CompanionNamed("Bin/Bin"));
  question.opening.Add(shown, &SwallowingBin::Begin);
  question.closing.Add(shown, &SwallowingBin::End);
  Popups::AddYesAndNo(question, panel, {170, 160});
  return question;
}

}  // namespace App::PaintingScreen
