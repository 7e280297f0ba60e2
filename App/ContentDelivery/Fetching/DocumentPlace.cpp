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

Task<> WriteDocument(const DocumentPlace& place, const std::string& text, CancellationToken token) {
  if (const auto* file = std::get_if<Path>(&place))
    return Files::WriteInBackground(*file, Bytes(text.begin(), text.end()), std::move(token));
  if (text != ReadDocument(place))
    Preferences::Current().SetAtOnce(std::get<PreferenceKey>(place).name, text);
  return Finished();
}

std::string ReadPackedDocument(const std::string& name) {
  if (const auto text = Resources::Load<std::string>(name)) return *text;
  Log::Error("Embedded resource not found at path: " + name);
  return "";
}

}  // namespace App::ContentDelivery
