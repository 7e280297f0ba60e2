#include "App/ForParents/Layout/InlineImage.h"
#include "App/ForParents/Layout/PageAdjusters.h"
#include "App/ForParents/Layout/Pairs.h"
#include "App/ForParents/Links/LinkButton.h"
#include "App/ForParents/Links/LinkOpener.h"
#include "App/ForParents/Pages/PageFiller.h"
#include "App/ForParents/Pages/Pages.h"

namespace App::ForParents {
namespace {

class AboutUsFiller : public PageFiller {
 public:
  void Init() override {
    UI::Stack& row = UI::AddRow(*this, "AboutUs").Spacing(44);
    row.Widths(UI::ChildSize::Stretch).Heights(UI::ChildSize::Natural).Align(UI::TopLeft);
    row.Object().AddComponent<ColumnAdjuster>();
    UI::Stack& texts = UI::AddColumn(row, "Texts").Spacing(24);
    texts.Widths(UI::ChildSize::Stretch).Heights(UI::ChildSize::Natural);
    texts.Object().AddComponent<UI::LayoutElement>().size.x = 0;  // half of the row
    AddParagraph(texts, "Heading", HeadingSize).Say(Data().homeData.title);
    AddExistingLinks(AddParagraph(texts, "Paragraph", TextSize, SoftInk).Say(Data().homeData.description));
    _image = UI::AddImage(row, "Picture").Hide();
    _image->Object().AddComponent<UI::LayoutElement>().size = {0, 300};
    _image->Object().AddComponent<InlineImage>();
    ShowPicture(Data().homeData);
    AddLinks();
    AddParagraph(*this, "Licences", 0.7f * TextSize, SoftInk).Term("parents-licences");
  }

  void ShowPicture(const ImageData& picture) override {
    if (&picture != &Data().homeData || !picture.texture) return;
    _image->Sprite(MakeShared<Sprite>(picture.texture));
    _image->Object().SetActive(true);
  }

 private:
  void AddLinks() {
    Pairs& links = AddPairs(*this, "Links", 104);
    AddLinkButton(links, "vexilom", "parents-website");
    AddLinkButton(links, "contact_us", "parents-contact");
  }

  Ref<UI::Image> _image;
};

}  // namespace

UI::Stack& AddAboutUsPage(UI::ScrollRect& pages) {
  UI::Stack& page = UI::AddColumn(pages, "AboutUsPage");
  page.Object().AddComponent<AboutUsFiller>();
  return page;
}

}  // namespace App::ForParents
