#include "App/ForParents/Layout/ParentsStyle.h"

namespace App::ForParents {

UI::Label& AddParagraph(UI::Parent column, std::string name, float size, Color color) {
  UI::Label& label = UI::AddText(column, std::move(name)).FontSize(size).Color(color).Align(LineStart());
  TextStyle style = label.Style();
  style.lineSpacing = size < SubheadingSize ? 1.2f : 1.05f;
  label.SetStyle(style);
  return label;
}

UI::Image& AddField(UI::Parent parent, std::string name) {
  return UI::AddImage(parent, std::move(name)).Color(White).Round(28);
}

}  // namespace App::ForParents
