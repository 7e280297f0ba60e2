#include "Assets/AssetKind.h"

namespace Engine {

const AssetKind<std::string>& KindOf(std::type_identity<std::string>) {
  static const AssetKind<std::string> kind{
      {"Texts", "Data", ""}, {".json", ".txt"}, [](const AssetFiles& files, const std::string& name) {
        return [text = files.ReadText(name)] { return std::make_shared<std::string>(text); };
      }};
  return kind;
}

}  // namespace Engine
