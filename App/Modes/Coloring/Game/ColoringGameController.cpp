#include "App/Modes/Coloring/Game/ColoringGameController.h"

namespace App::Coloring {

Task<> ColoringGameController::ShowPictureAsync(CancellationToken token) {
  co_await _view->SpawnCardView(_chosen->Data().Template(), token);
  _layerSelection->UpdateMask(_view->GetBackgroundMask());
}

}  // namespace App::Coloring
