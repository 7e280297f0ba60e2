#include "App/Modes/ColorByNumber/Game/Picture/OpenNumbersPicture.h"

namespace App::ColorByNumber {

Task<> OpenNumbersPicture::LoadPicture(SceneObject& parent, CancellationToken token) {
  const auto picture = co_await _contentService.Data().Template().Instantiate(parent, token);
  _numbersPicture = picture->Get<NumbersPicture>();
  co_await _numbersPicture->LoadImagesAsync(token);
}

void OpenNumbersPicture::Dispose() {
  if (_numbersPicture) _contentService.Data().Template().Release(_numbersPicture->Object());
}

}  // namespace App::ColorByNumber
