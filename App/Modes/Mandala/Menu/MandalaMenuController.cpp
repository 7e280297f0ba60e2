#include "App/Modes/Mandala/Menu/MandalaMenuController.h"

#include "App/Analytics/AnalyticsExtensions.h"
#include "Storage/Folders.h"

namespace App::Mandala {

void MandalaMenuController::SpawnCards() {
  View().SpawnCards(_dataProvider.GetCardsData());
  _modeSwitcher->Show(_contentService.Mode);
  SendProgress();
}

void MandalaMenuController::SendProgress() {
  int drawn[std::size(AllModes)] = {};
  for (const MandalaCardData& card : _dataProvider.GetCardsData()) {
    const Path folder = Folders::Current().Saves("mandala", card.FileName());
    drawn[std::size_t(card.Mode)] += _drawnImages.MayHaveDrawnImage(folder / "icon.png");
  }
  _analyticsSender.SendProgressEvent_mandala(drawn[3], drawn[0], drawn[1], drawn[2]);
}

void MandalaMenuController::Subscribe() {
  GalleryMenuController::Subscribe();
  _modeSwitcher->OnModeSelect.Add(*this, &MandalaMenuController::SaveMode);
}

void MandalaMenuController::SaveMode(MandalaMode mode) {
  _analyticsSender.SendChangeCategoryMandalaMenu(NameOf(mode));
  _contentService.Mode = mode;
}

void MandalaMenuController::Choose(const Menus::ICardData& card) {
  const auto& data = dynamic_cast<const MandalaCardData&>(card);
  _contentService.Mode = data.Mode;
  _contentService.SetCardData(data);
  _analyticsSender.AnalyticsCategory = NameOf(data.Mode);
  const std::string category = _contentService.IsMultiMode() ? "Free" : NameOf(data.Mode);
  _analyticsSender.SendEvent("ds_image_icon_clicked",
                             {{"image", data.FileName()},
                              {"category", Analytics::GetMandalaCategoryName(category)},
                              {"scene", "select_image_mandala"}});
}

}  // namespace App::Mandala
