#include "UI/UI.h"

#include "Assets/Resources.h"
#include "Scene/Layers.h"

namespace Engine::UI {
namespace {

const Color Grey = Color::Hex(0xC9CFD8);
const Color Ink = Color::Hex(0x2E3445);

Shared<Sprite> PressedVariant(const std::string& sprite) {
  return sprite.empty() ? nullptr : Shared<Sprite>(Resources::Load<Sprite>(sprite + "Pressed"));
}

}  // namespace

SceneObject& AddObject(Parent parent, std::string name) {
  SceneObject& object = parent.object.AddChild(std::move(name));
  RectOf(object);
  return object;
}

Canvas& AddCanvas(Parent parent, std::string name, int order) {
  SceneObject& object = AddObject(parent, std::move(name));
  object.SetLayer(Layer::UI);
  Canvas& canvas = object.AddComponent<Canvas>().Order(order);
  canvas.Fit();
  return canvas;
}

CanvasGroup& AddGroup(Parent parent, std::string name) {
  return Add<CanvasGroup>(parent, std::move(name)).Stretch();
}

Image& AddImage(Parent parent, std::string name, const std::string& sprite) {
  Image& image = Add<Image>(parent, std::move(name));
  return sprite.empty() ? image : image.Sprite(sprite).NaturalSized();
}

Label& AddText(Parent parent, std::string name, std::string text) {
  return Add<Label>(parent, std::move(name)).Say(std::move(text)).Size(400, 80).Untouchable();
}

Label& AddTerm(Parent parent, std::string name, const std::string& term, const std::string& fontTerm) {
  return AddText(parent, std::move(name)).Term(term, fontTerm);
}

TouchArea& AddTouchArea(Parent parent, std::string name) { return Add<TouchArea>(parent, std::move(name)); }

Button& MakeButton(Image& picture) {
  Button& button = picture.Object().AddComponent<Button>();
  button.look = picture;
  return button;
}

Button& AddButton(Parent parent, std::string name, const std::string& sprite) {
  Button& button = MakeButton(AddImage(parent, std::move(name), sprite));
  button.pressedSprite = PressedVariant(sprite);
  return button;
}

Toggle& AddToggle(Parent parent, std::string name, const std::string& sprite, const std::string& mark) {
  Image& ground = AddImage(parent, std::move(name), sprite);
  Toggle& toggle = ground.Object().AddComponent<Toggle>();
  toggle.look = ground;
  Image& sign = AddImage(ground, "Mark", mark).Untouchable();
  if (mark.empty()) sign.Color(Ink).Stretch(20);
  toggle.mark = sign;
  toggle.SetSilently(false);
  return toggle;
}

Slider& AddSlider(Parent parent, std::string name) {
  Slider& slider = Add<Slider>(parent, std::move(name)).Size(400, 24);
  Add<TouchArea>(slider, "Reach").Stretch(-20);
  AddImage(slider, "Track").Color(Grey).Round(100).Untouchable().Stretch();
  Image& fill = AddImage(slider, "Fill").Color(Ink).Round(100).Untouchable().Stretch();
  Image& knob = AddImage(slider, "Knob").Round(100).Size(48, 48);
  slider.fill = fill.Box();
  slider.handle = knob.Box();
  slider.look = knob;
  slider.SetSilently(0);
  return slider;
}

Dropdown& AddDropdown(Parent parent, std::string name) {
  Image& ground = AddImage(parent, std::move(name)).Size(320, 64);
  Dropdown& dropdown = ground.Object().AddComponent<Dropdown>();
  dropdown.look = ground;
  dropdown.caption = AddText(ground, "Caption").Stretch(8).FontSize(30).Color(Ink);
  return dropdown;
}

InputField& AddInputField(Parent parent, std::string name, std::string placeholder) {
  Image& ground = AddImage(parent, std::move(name)).Size(480, 64);
  InputField& field = ground.Object().AddComponent<InputField>();
  const auto addText = [&](const char* part) -> Label& {
    return AddText(ground, part).Stretch(12).FontSize(30).Color(Ink).Align(TextAlign::Left).OneLine();
  };
  field.look = ground;
  field.label = addText("Text");
  field.placeholder = addText("Placeholder").Say(std::move(placeholder)).Color(Grey);
  return field;
}

ScrollRect& AddScroll(Parent parent, std::string name) {
  TouchArea& ground = AddTouchArea(parent, std::move(name));
  ground.Object().AddComponent<Mask>();
  ScrollRect& scroll = ground.Object().AddComponent<ScrollRect>();
  scroll.viewport = ground.Box();
  return scroll;
}

Stack& AddRow(Parent parent, std::string name) { return Add<Stack>(parent, std::move(name)); }

Stack& AddColumn(Parent parent, std::string name) {
  Stack& column = AddRow(parent, std::move(name));
  column.isColumn = true;
  return column;
}

Grid& AddGrid(Parent parent, std::string name) { return Add<Grid>(parent, std::move(name)); }

}  // namespace Engine::UI
