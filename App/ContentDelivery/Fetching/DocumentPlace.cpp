#include "App/ContentDelivery/Fetching/DocumentPlace.h"

#include "Assets/Resources.h"
#include "Core/Log.h"
#include "Storage/Files.h"
#include "Storage/Preferences.h"

namespace App::ContentDelivery {

using namespace Engine;

std::string ReadDocument(const DocumentPlace& place) {
  if (const auto* key = std::get_if<PreferenceKey>(&place))
    return Preferences::Current().GetString(key->name);
  return TextOf(Files::ReadIfThere(std::get<Path>(place)).value_or(Bytes()));
}

void WriteDocument(const DocumentPlace& place, const std::string& text) {
  if (const auto* file = std::get_if<Path>(&place)) return Files::WriteText(*file, text);
  if (text == ReadDocument(place)) return;
  Preferences::Current().SetString(std::get<PreferenceKey>(place).name, text);
  Preferences::Current().Save();
}

std::string ReadPackedDocument(const std::string& name) {
  if (const auto text = Resources::Load<std::string>(name)) return *text;
  Log::Error("Embedded resource not found at path: " + name);
  return "";
}

}  // namespace App::ContentDelivery
