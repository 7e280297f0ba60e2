#include "App/ForParents/Links/LinkOpener.h"
#include "App/ForParents/Pages/PageFiller.h"
#include "App/ForParents/Pages/Pages.h"
#include "App/ForParents/Widgets/ClickSound.h"
#include "App/ForParents/Widgets/StateButton.h"

namespace App::ForParents {
namespace {

constexpr float ArrowRoom = 100;

// Folds an answer open and shut.
class DropDownBehaviour : public Component {
 public:
  Required<FlipStateButton> button{*this, "button"};
  Required<UI::Label> paragraph{*this, "paragraph"};

  void OnCreated() override { button->button->OnClick(*this, &DropDownBehaviour::ShowHide); }
  void ShowHide() {
    button->ChangeState();
    paragraph->Object().SetActive(!paragraph->Object().IsActiveSelf());
  }
};

void FillQuestion(SceneObject& item, const DropDownData& data) {
  const bool fromRight = ReadsFromRight();
  UI::Image& field = item.AddComponent<UI::Image>().Color(White).Round(28);
  UI::Stack& column = item.AddComponent<UI::Stack>().Spacing(18);
  column.isColumn = true;
  column.Widths(UI::ChildSize::Stretch).Heights(UI::ChildSize::Natural);
  column.Pad({fromRight ? ArrowRoom : 36, 30, fromRight ? 36 : ArrowRoom, 30});
  AddParagraph(item, "Question", SubheadingSize - 3).Say(data.question);
  UI::Label& answer = AddParagraph(item, "Answer", TextSize, SoftInk).Say(data.answer);
  AddExistingLinks(answer);
  answer.Hide();

  UI::Image& arrow = UI::AddImage(item, "Arrow", "Parents/Fold").Untouchable();
  arrow.Anchor(Side(UI::TopRight)).At(Along(-56), -54);
  arrow.Object().AddComponent<UI::LayoutElement>().isIgnored = true;
  auto& behaviour = item.AddComponent<DropDownBehaviour>();
  behaviour.button = arrow.Object().AddComponent<FlipStateButton>();
  behaviour.button->button = UI::MakeButton(field);
  behaviour.paragraph = answer;
  item.AddComponent<ClickSound>();
}

class FaqFiller : public PageFiller {
 public:
  void Init() override {
    AddParagraph(*this, "Heading", HeadingSize).Term("parents-questions");
    for (const DropDownData& data : Data().faqData)
      Object().AddChild("Question", [&](SceneObject& item) { FillQuestion(item, data); });
  }
};

}  // namespace

UI::Stack& AddFaqPage(UI::ScrollRect& pages) {
  UI::Stack& page = UI::AddColumn(pages, "FaqPage");
  page.Object().AddComponent<FaqFiller>();
  return page;
}

}  // namespace App::ForParents
