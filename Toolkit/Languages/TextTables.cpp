#include "Toolkit/Languages/TextTables.h"

#include "Core/Log.h"
#include "Core/LowerCase.h"
#include "Storage/Content.h"
#include "Storage/Files.h"
#include "Storage/Json.h"
#include "Text/Localization.h"

namespace Toolkit {
namespace {

using namespace Engine;

using Texts = std::map<std::string, std::map<std::string, std::string>>;

const std::string* Find(const Texts& texts, const std::string& language, const std::string& name) {
  const auto table = texts.find(language);
  if (table == texts.end()) return nullptr;
  const auto text = table->second.find(name);
  return text == table->second.end() || text->second.empty() ? nullptr : &text->second;
}

Texts ReadTexts(const std::string& file) {
  try {
    return FromJson<Texts>(Files::ReadText(Content::Root() / "Texts" / (file + ".json")));
  } catch (const Failure& why) {
    Log::Error("No texts in " + file + ": " + why.what());
    return {};
  }
}

}  // namespace

TextTables::TextTables(const std::string& file) : _textsByLanguage(ReadTexts(file)) {}

std::string TextTables::Text(const std::string& name, const std::string& language) const {
  if (const auto* text = Find(_textsByLanguage, LowerCase(language), name)) return *text;
  // The table may call the language by another of its names.
  if (const Language* known = Localization::Current().FindByName(language))
    for (const std::string& alias : known->aliases)
      if (const auto* text = Find(_textsByLanguage, LowerCase(alias), name)) return *text;
  const auto* english = Find(_textsByLanguage, "english", name);
  return english ? *english : "";
}

}  // namespace Toolkit
