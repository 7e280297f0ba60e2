#include "Workshop/Console/Languages.h"

#include "Input/Input.h"
#include "Text/Localization.h"

namespace Workshop {

using namespace Engine;

void LocalizationChecker::OnUpdate() {
  if (Input::Current().WasPressed(Key::F)) Step(1);
  if (Input::Current().WasPressed(Key::D)) Step(-1);
}

void LocalizationChecker::Step(int by) {
  const auto& languages = Localization::Current().Languages();
  const int count = int(languages.size());
  _currentCodeIndex = std::exchange(_isFirstCall, false) ? 0 : (_currentCodeIndex + by + count) % count;
  Localization::Current().SetLanguage(std::string(languages[std::size_t(_currentCodeIndex)].name));
}

}  // namespace Workshop
