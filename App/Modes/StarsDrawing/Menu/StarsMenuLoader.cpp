#include "App/Modes/StarsDrawing/Menu/StarsMenuLoader.h"

#include "Motion/Timeout.h"

namespace App::StarsDrawing {

Task<std::vector<StarsDrawingMenuCardViewData>> StarsMenuLoader::GetCharactersAsync(CancellationToken token) {
  std::vector<StarsDrawingMenuCardViewData> characters;
  if (const auto manifest = co_await GetManifestAsync(token))
    for (const CategoryInfo& category : manifest->categories)
      for (const CharacterInfo& character : category.characters)
        characters.emplace_back(category.name, character);
  _charactersSorter.SortCharacters(characters);
  co_return characters;
}

Task<std::shared_ptr<StarsDrawingData>> StarsMenuLoader::GetManifestAsync(CancellationToken token) {
  const Timeout patience(*this, LongestWait, token);
  try {
    co_return co_await _contentManager.GetManifestAsync<StarsDrawingData>(ManifestKey, patience.Token());
  } catch (const Cancelled&) {
    token.ThrowIfCancelled();
  }
  co_return _manifestService.LoadFromCache<StarsDrawingData>(ManifestKey, Manifest().embeddedResourcePath);
}

}  // namespace App::StarsDrawing
