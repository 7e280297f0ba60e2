#include "App/OtherApps/ShelfLocals.h"

#include "Core/Run.h"
#include "Text/Localization.h"
#include "Toolkit/Languages/TextTables.h"

namespace App::OtherApps::ShelfLocals {
namespace {

struct ShelfTexts : Toolkit::TextTables {
  ShelfTexts() : TextTables("Shelf") {}
};

std::string Text(const std::string& name) {
  return Engine::OfRun<ShelfTexts>().Text(name, Engine::Localization::Current().CurrentLanguage().name);
}

}  // namespace

std::string GetDefaultLanguageOpen() { return Text("open"); }
std::string GetDefaultLanguageGetNow() { return Text("get-now"); }
std::string GetDefaultLanguageFeatured() { return Text("featured"); }

}  // namespace App::OtherApps::ShelfLocals
