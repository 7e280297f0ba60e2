#include "Workshop/Exhibits/Exhibit.h"

#include "Graphics/Material.h"

namespace Workshop {

UI::Grid& AddExhibits(UI::Canvas& canvas, int columns) {
  KeepWidth(canvas, 30 + 324 * float(columns));
  UI::Grid& grid = UI::AddGrid(canvas, "Exhibits").Cell({310, 270}).Spacing({14, 14}).Columns(columns);
  return grid.Align(UI::Top).Stretch(0, 0, 0, 215);
}

Exhibit AddExhibit(UI::Grid& exhibits, const std::string& name, const std::string& caption) {
  UI::Image& card = UI::AddImage(exhibits, name).Round(28);
  UI::AddText(card, "Caption", caption)
      .Dock(UI::Bottom)
      .At(0, 8)
      .Size(290, 90)
      .FitFont(26)
      .Color(Ink)
      .Untouchable();
  return {UI::MakeButton(card),
          UI::AddGroup(card, "Stage").Anchor(UI::Center).At(0, 48).Size(290, 160).Object()};
}

UI::Image& Exhibit::AddPicture(const std::string& sprite) const {
  return UI::AddImage(stage, "Picture", sprite).Size(110, 110).Untouchable();
}

UI::Label& Exhibit::AddText(const std::string& text) const {
  return UI::AddText(stage, "Text", text).Stretch().FitFont(38).Color(Color::Hex(0x2F7FD1)).Untouchable();
}

Shared<Material> Tinted(Color color) {
  const auto material = MakeShared<Material>();
  material->SetColor(color);
  return material;
}

}  // namespace Workshop
