#include "App/ForParents/Links/LinkButton.h"

#include "App/ForParents/Layout/ParentsStyle.h"
#include "App/ForParents/Links/LinkOpener.h"
#include "App/ForParents/Widgets/ClickSound.h"

namespace App::ForParents {
namespace {

class OwnLink : public LinkOpener {
 public:
  std::string linkId;

  void OnCreated() override { Object().SetActive(HasAddress(linkId)); }
};

}  // namespace

UI::Button& AddLinkButton(UI::Parent parent, const std::string& linkId, const std::string& term) {
  SceneObject& object = parent.object.AddChild(linkId, [&](SceneObject& link) {
    auto& opener = link.AddComponent<OwnLink>();
    opener.linkId = linkId;
    UI::Button& button = UI::MakeButton(link.AddComponent<UI::Image>().Color(DarkPaper).Round(28));
    button.clicked.Add(opener, [&opener] { opener.OnButtonClick(opener.linkId); });
    link.AddComponent<ClickSound>();
    UI::AddTerm(link, "Text", term).Stretch(28, 6, 28, 6).FitFont(TextSize, 16).Color(Grape);
  });
  return object.Get<UI::Button>();
}

}  // namespace App::ForParents
