#pragma once
#include "App/Menus/ScrollPositionSaverService.h"
#include "App/Modes/PixelDrawing/Content/PixelDrawingSaveService.h"
#include "App/Modes/PixelDrawing/Menu/ScrollAutoAnimator.h"

namespace App::PixelDrawing {

// Whoever comes back from a picture finds the row as it was; whoever comes from elsewhere sees it swing.
class PixelScrollMemory : public Menus::IScrollPositionSaverService {
 public:
  PixelScrollMemory(Ref<UI::ScrollRect> row, PixelDrawingSaveService& saveService)
      : _row(std::move(row)), _saveService(saveService) {}

  void AppendToSavePositionKey(const std::string&) override {}
  void TryRestoreScrollPosition() override;
  void SaveScrollPosition(const UI::RectTransform&) override;

 private:
  Ref<UI::ScrollRect> _row;
  PixelDrawingSaveService& _saveService;
};

}  // namespace App::PixelDrawing
