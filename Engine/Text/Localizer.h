#pragma once
#include <string>

#include "Core/Event.h"
#include "Scene/Component.h"
#include "Text/TextBlock.h"

namespace Engine {

// Keeps the text of its object in the current language. The second term, where there is one, names the
// typeface. A term without a translation leaves the text as it is.
class Localizer : public Component {
 public:
  std::string term, fontTerm;
  bool localizesWhenCreated = true;
  Event<TextBlock&> localized;  // after each translation

  void SetTerms(std::string term, std::string fontTerm = "");  // for the next translation
  void LocalizeNow();

  void OnCreated() override;
};

}  // namespace Engine
