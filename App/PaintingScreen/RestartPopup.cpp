#include "App/PaintingScreen/RestartPopup.h"

#include <cmath>

#include "App/Popups/QuestionWindow.h"
#include "Scene/Templates.h"

namespace App::PaintingScreen {
namespace {

constexpr Vec2 CardSize{440, 330};
constexpr float Frame = 34, PictureArea = 110'000;

struct Answer {
  UI::Button& button;
  UI::Image& picture;
};

Answer AddAnswer(UI::Image& panel, const std::string& name, const std::string& sign, float x) {
  UI::Button& card = UI::AddButton(panel, name, "UI/CardFrame").Size(CardSize).At(x, 60).PressedScale(0.96f);
  UI::Image& picture = UI::AddImage(card, "Picture").KeepProportions().Untouchable().Stretch(Frame);
  UI::AddImage(card, "Sign", sign).Anchor(UI::Bottom).At(0, -40);
  return {card, picture};
}

// As much of it is seen whether it is long or square.
void ShowPicture(UI::Image& picture, const Shared<Sprite>& sprite) {
  picture.SetSprite(sprite);
  if (!sprite) return;
  const Vec2 size = sprite->Part().Size();
  const Vec2 shown = size * std::sqrt(PictureArea / (size.x * size.y));
  UI::RectOf(*picture.Object().Parent()).Size(shown + Vec2{2 * Frame, 2 * Frame});
}

void BuildRestartPopup(SceneObject& popup) {
  UI::RectOf(popup).Anchors({0, 0}, {1, 1}).Offsets({}, {});
  UI::Image& blackout = UI::AddImage(popup, "Blackout").Color(Black.WithAlpha(0)).Stretch();
  UI::Button& background = UI::MakeButton(blackout);
  background.pressedTint = White;
  UI::CanvasGroup& window = UI::AddGroup(popup, "Window").Size(1080, 640);
  UI::Image& panel = UI::AddImage(window, "Panel", "UI/PopupWindow").Stretch();
  const Answer accept = AddAnswer(panel, "Accept", "UI/ButtonReplay", 245);
  const Answer decline = AddAnswer(panel, "Decline", "UI/ButtonPlay", -245);

  auto& view = popup.AddComponent<RestartPopupView>();
  view._acceptButton = accept.button;
  view._acceptImage = accept.picture;
  view._declineButton = decline.button;
  view._declineImage = decline.picture;
  view._closeButton = Popups::AddCloseButton(panel);
  view._backgroundButton = background;
  view._blackout = blackout;
  view._canvasGroup = window;
  popup.SetActive(false);
}

}  // namespace

Task<> RestartPopupView::ShowAsync(CompletionSource<bool> tcs, CancellationToken token) {
  const RestartPopupViewData pictures = co_await _imagesProvider->GetViewData();
  token.ThrowIfCancelled();
  ShowPicture(*_acceptImage, pictures.AcceptIcon);
  ShowPicture(*_declineImage, pictures.DeclineIcon);
  co_await ExitPopupView::ShowAsync(tcs, token);
}

void BindRestartPopup(Scope::Builder& builder, RestartPopupConfiguration& configuration) {
  builder.RegisterInstance(configuration);
  builder.Register<RestartPopupController>();
}

void DefineRestartPopup() { Templates::Current().Define("RestartPopup", BuildRestartPopup); }

}  // namespace App::PaintingScreen
