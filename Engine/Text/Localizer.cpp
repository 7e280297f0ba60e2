#include "Text/Localizer.h"

#include "Scene/SceneObject.h"
#include "Text/Localization.h"

namespace Engine {

void Localizer::SetTerms(std::string newTerm, std::string newFontTerm) {
  term = std::move(newTerm);
  fontTerm = std::move(newFontTerm);
}

void Localizer::LocalizeNow() {
  auto& text = Object().Get<TextBlock>();
  const auto& localization = Localization::Current();
  if (const auto font = localization.Translate(fontTerm); font && !font->empty()) text.SetFont(*font);
  if (const auto words = localization.Translate(term)) text.SetText(*words);
  localized(text);
}

void Localizer::OnCreated() {
  Localization::Current().textsMustChange.Add(*this, &Localizer::LocalizeNow);
  if (localizesWhenCreated) LocalizeNow();
}

}  // namespace Engine
