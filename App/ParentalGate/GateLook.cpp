#include "App/ParentalGate/GateLook.h"

#include "App/Popups/QuestionLooks.h"
#include "App/Shell/Ink.h"

namespace App::ParentalGate {
namespace {

using Shell::Ink;

constexpr int AboveAllPopups = 1000;
constexpr Color PressedText = {0.6f, 0.824f, 0.973f, 1};
constexpr float SumHeight = 112;

class PressedLook : public Component, public IPointerDownHandler, public IPointerUpHandler {
 public:
  Required<UI::Label> text{*this, "text"};

  void OnPointerDown(PointerEvent&) override { text->Color(PressedText); }
  void OnPointerUp(PointerEvent&) override { text->Color(White); }
};

UI::Label& AddSign(UI::Stack& sum, SumDisplay& math, const std::string& text) {
  UI::Label& label = UI::AddText(sum, "Sign", text).Height(SumHeight).FontSize(92).Color(Ink);
  math.mathProblemText.push_back(label.Object().AddComponent<UI::CanvasGroup>());
  return label;
}

void AddAnswerSlot(UI::Stack& sum, SumDisplay& math, std::size_t index) {
  UI::Image& slot = UI::AddImage(sum, "Answer").Color(Color::Hex(0xF3E6CF)).Round(20).Height(SumHeight);
  slot.Object().AddComponent<UI::LayoutElement>().size = {84, SumHeight};
  math.mathProblemText.push_back(slot.Object().AddComponent<UI::CanvasGroup>());
  math.numbersText[4 + index] = UI::AddText(slot, "Digit").Stretch().FontSize(92).Color(Ink);
  math.cursors[index] = UI::AddImage(slot, "Cursor").Color(Ink.WithAlpha(0)).Round(3).Size(6, 68);
}

SumDisplay& AddSum(UI::CanvasGroup& popup) {
  UI::Stack& sum = UI::AddRow(popup, "Sum").Spacing(6).Widths(UI::ChildSize::Natural).Align(UI::Center);
  sum.Anchor(UI::Top).At(-44, -236).Size(640, SumHeight);
  auto& math = sum.Object().AddComponent<SumDisplay>();
  for (const std::size_t number : {0, 2}) {
    if (number > 0) AddSign(sum, math, "+").Object().AddComponent<UI::LayoutElement>().minSize = {84, 0};
    for (std::size_t digit = number; digit < number + 2; ++digit)
      math.numbersText[digit] = AddSign(sum, math, "");
  }
  AddSign(sum, math, "=").Object().AddComponent<UI::LayoutElement>().minSize = {88, 0};
  for (const std::size_t slot : {0, 1}) AddAnswerSlot(sum, math, slot);
  return math;
}

UI::Button& AddKey(UI::Grid& keys, int digit) {
  const std::string name = std::to_string(digit);
  UI::Button& key = UI::AddButton(keys, name, "UI/PillSky");
  UI::Label& text = UI::AddText(key, "Text", name).Stretch(0, 16, 0, 0).FontSize(64);
  key.Object().AddComponent<PressedLook>().text = text;
  return key;
}

void AddClock(UI::CanvasGroup& popup, CalmFingers& calm) {
  const auto addDisc = [](UI::Parent parent, const char* name, float size, Color color) -> UI::Image& {
    return UI::AddImage(parent, name).Color(color).Size(size, size).Round(size / 2).Untouchable();
  };
  calm.clock = addDisc(popup, "Clock", 190, Ink).Anchor(UI::Bottom).At(0, 200).Hide();
  UI::AddImage(*calm.clock, "Knob").Color(Ink).Size(60, 24).Round(12).At(0, 110).Untouchable();
  UI::AddImage(*calm.clock, "Stem").Color(Ink).Size(22, 24).At(0, 98).Untouchable();
  addDisc(*calm.clock, "Face", 166, Color::Hex(0xFFE08A));
  addDisc(*calm.clock, "Goal", 14, Ink).At(0, 70);
  addDisc(*calm.clock, "Axle", 28, Ink);
  calm.hand = UI::AddImage(*calm.clock, "Hand").Color(Ink).Size(12, 58).Round(6).Pivot(UI::Bottom).At(0, 0);
  calm.hand->Untouchable();
}

void AddKeys(UI::CanvasGroup& popup, GateLook& look) {
  UI::CanvasGroup& group = UI::AddGroup(popup, "Keys").Anchor(UI::Bottom).At(0, 200).Size(690, 264);
  look.calmFingers = group.Object().AddComponent<CalmFingers>();
  look.calmFingers->keys = group;
  AddClock(popup, *look.calmFingers);
  UI::Grid& keys = UI::AddGrid(group, "Grid").Columns(5).Cell({130, 126}).Spacing({10, 12}).Stretch();
  look.numberButtons.resize(10);
  for (const int digit : {1, 2, 3, 4, 5, 6, 7, 8, 9, 0})
    look.numberButtons[std::size_t(digit)] = AddKey(keys, digit);
}

}  // namespace

GateLook BuildGate(SceneObject& gate) {
  GateLook look;
  UI::Canvas& canvas = UI::AddCanvas(gate, "Gate", AboveAllPopups);
  UI::CanvasGroup& all = UI::AddGroup(canvas, "All");
  look.canvas = canvas;
  look.canvasGroup = all;
  UI::Image& layer = UI::AddImage(all, "Beside").Color(Ink.WithAlpha(0.7f)).Stretch();
  look.layerCloseButton = UI::MakeButton(layer);
  look.layerCloseButton->pressedTint = White;

  UI::CanvasGroup& popup = UI::AddGroup(all, "Popup").Anchor(UI::Center).Size(800, 690);
  look.popup = popup;
  UI::AddImage(popup, "Window", "UI/PopupWindow").Stretch();
  look.title = UI::AddTerm(popup, "Title", "parental-gate-title")
                   .Anchor(UI::Top)
                   .At(0, -104)
                   .Size(600, 100)
                   .FitFont(42, 24);
  look.title->Color(Ink);
  look.sumDisplay = AddSum(popup);
  look.clearAnswerButton = UI::AddButton(popup, "Clear", "UI/ButtonUndo");
  look.clearAnswerButton->Anchor(UI::Top).At(318, -236).Size(88, 88);
  AddKeys(popup, look);
  look.closeButton = Popups::AddCloseButton(popup);
  return look;
}

}  // namespace App::ParentalGate
