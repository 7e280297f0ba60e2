#include "App/Modes/ColorByNumber/Game/Picture/OpenNumbersPicture.h"

namespace App::ColorByNumber {

Task<> OpenNumbersPicture::LoadPicture(SceneObject& parent, CancellationToken token) {
  const auto picture = co_await _chosen.Data().Template().Instantiate(parent, token);
  _numbersPicture = picture->Get<NumbersPicture>();
  co_await _numbersPicture->LoadImagesAsync(token);
}

void OpenNumbersPicture::Dispose() {
  if (_numbersPicture) _chosen.Data().Template().Release(_numbersPicture->Object());
}

}  // namespace App::ColorByNumber
