#include "Workshop/Overlays/Overlays.h"

#include "Scene/Scenes.h"
#include "Toolkit/Alerts/Alert.h"
#include "Workshop/Bench.h"
#include "Workshop/Transitions/SceneTransition.h"

namespace Workshop {
namespace {

constexpr int AboveScreens = 30000;

SceneObject& Spinner() {
  SceneObject& layer = Persistent("LoadingLayer", [](SceneObject& object) {
    UI::Image& spinner =
        UI::AddImage(UI::AddCanvas(object, "Canvas", AboveScreens), "Spinner", "UI/Spinner").Hide();
    RotateBy(spinner.Object(), -360, 1).Ease(Ease::Linear).Loops(-1);
  });
  return *layer.FindDescendant("Spinner");
}

}  // namespace

void LoadingLayer::ShowLoadingLayer() { Spinner().SetActive(true); }
void LoadingLayer::HideLoadingLayer() {
  if (IsActive()) Spinner().SetActive(false);
}
bool LoadingLayer::IsActive() {
  return Scenes::Current().Persistent().FindChild("LoadingLayer") && Spinner().IsActive();
}

ScreenTransition& ScreenTransition::Instance() {
  return Persistent("ScreenTransitionCanvas",
                    [](SceneObject& object) {
                      UI::Canvas& canvas = UI::AddCanvas(object, "Canvas", AboveScreens);
                      UI::Image& cover = UI::AddImage(canvas, "Image").Color(Clear).Stretch().Untouchable();
                      object.AddComponent<ScreenTransition>().imageForTransition = cover;
                    })
      .Get<ScreenTransition>();
}

Task<> ScreenTransition::ShowBlinds(float duration, std::optional<Color> transitionColor) {
  Object().SetActive(true);
  imageForTransition->isTouchable = true;
  imageForTransition->SetColor(transitionColor.value_or(White).WithAlpha(0));
  co_await UI::FadeTo(*imageForTransition, 1, duration / 2).End(Lifetime());
  onFadeOut();
  if (autoMode) HideBlinds(duration).Forget();
}

Task<> ScreenTransition::HideBlinds(float duration) {
  imageForTransition->isTouchable = true;
  co_await UI::FadeTo(*imageForTransition, 0, duration / 2).End(Lifetime());
  imageForTransition->isTouchable = false;
}

void Popup::Show() {
  Object().SetActive(true);
  if (!window) return;
  window->Place().SetLocalScale(0);
  ScaleTo(*window, 1, 0.3f).Ease(Ease::OutBack);
}

void Popup::Hide() {
  if (!window) return Object().SetActive(false);
  ScaleTo(*window, 0, 0.3f).Ease(Ease::InBack).OnComplete([this] { Object().SetActive(false); });
}

void SceneSwitcher::GoToScene(const std::string& sceneName) {
  SceneTransition::_instance().LoadSceneAsyncWithTransition(sceneName).Forget();
}

namespace {

class OverlayButtons : public Component {
 public:
  Required<UI::Button> ask{*this, "ask"};

  void Spin() {
    LoadingLayer::ShowLoadingLayer();
    CallLater(*this, 2, &LoadingLayer::HideLoadingLayer);
  }
  void Cover() { ScreenTransition::Instance().ShowBlinds().Forget(); }
  void Ask() {
    UI::Label& answer = TextOf(*ask);
    Toolkit::Alert("Stay here?", "A tap beside this question, or the back key, cancels it.")
        .SetPositiveButton("Stay", ToSay(answer, "You stay"))
        .SetOnCancel(ToSay(answer, "It was cancelled"))
        .Show();
  }
  void Leave() { Object().Get<SceneSwitcher>().GoToScene("Workshop"); }
  void OnDestroyed() override { LoadingLayer::HideLoadingLayer(); }
};

Popup& AddPopup(UI::Canvas& canvas) {
  UI::TouchArea& object = UI::AddTouchArea(canvas, "Popup").Stretch();
  auto& popup = object.Object().AddComponent<Popup>();
  UI::Image& window = UI::AddImage(object, "Window", "UI/PopupWindow").Size(900, 620);
  popup.window = window.Object();
  AddTextButton(window, "Close", "Close").OnClick(popup, &Popup::Hide);
  return popup;
}

}  // namespace

void BuildOverlays(SceneObject&, UI::Canvas& canvas) {
  canvas.Object().AddComponent<SceneSwitcher>();
  auto& self = canvas.Object().AddComponent<OverlayButtons>();
  UI::Stack& column = UI::AddColumn(canvas, "Buttons").Spacing(30).At(-400, -60).Size(560, 770);
  AddTextButton(column, "Spinner", "Two seconds of waiting").OnClick(self, &OverlayButtons::Spin);
  AddTextButton(column, "Cover", "Cover the screen").OnClick(self, &OverlayButtons::Cover);
  AddTextButton(column, "Leave", "Leave behind a cover").OnClick(self, &OverlayButtons::Leave);
  self.ask = AddTextButton(column, "Ask", "Ask what can be cancelled").OnClick(self, &OverlayButtons::Ask);
  UI::Button& open = AddTextButton(column, "Open", "Open a window");
  open.OnClick(AddPopup(canvas), &Popup::Show);
}

}  // namespace Workshop
