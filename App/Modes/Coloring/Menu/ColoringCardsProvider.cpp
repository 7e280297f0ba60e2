#include "App/Modes/Coloring/Menu/ColoringCardsProvider.h"

#include "Scene/Templates.h"
#include "UI/UI.h"

namespace App::Coloring {
namespace {

constexpr const char* Template = "ColoringCard";
constexpr Vec2 PictureSize{480, 360};

// A photo in its frame.
void BuildCard(SceneObject& card) {
  UI::Image& frame = card.AddComponent<UI::Image>().Sprite("UI/CardFrame");
  UI::Image& window = UI::AddImage(card, "Window", "UI/CardWindow").Untouchable().At(0, 5);
  window.Size(PictureSize + Vec2{28, 28});

  auto& self = card.AddComponent<ColoringCardView>();
  self._button = UI::MakeButton(frame).PressedScale(0.95f);
  self._defaultIconImage = UI::AddImage(window, "Icon").Untouchable().Size(PictureSize);
  self._loadedIconImage = UI::AddImage(window, "Drawing").Untouchable().Size(PictureSize).Hide();
  self._rect = UI::RectOf(card);
}

}  // namespace

ColoringCardView& ColoringCardsProvider::GetCard(const ColoringCardData& data) {
  SceneObject& object = Templates::Current().Instantiate(Template, *_parent);
  object.SetName(data.FileName());
  auto& card = object.Get<ColoringCardView>();
  card.Init(data, std::make_shared<Menus::EnableShowStrategy>());
  return card;
}

void DefineColoringCard() { Templates::Current().Define(Template, BuildCard); }

}  // namespace App::Coloring
