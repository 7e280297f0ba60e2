#include "App/Modes/Mandala/Menu/MandalaMenuController.h"

#include "App/Analytics/AnalyticsExtensions.h"
#include "Storage/Folders.h"

namespace App::Mandala {

void MandalaMenuController::SpawnCards() {
  View().SpawnCards(_dataProvider.GetCardsData());
  _modeSwitcher->Show(_chosen.mode);
  SendProgress();
}

void MandalaMenuController::SendProgress() {
  int drawn[std::size(AllModes)] = {};
  for (const MandalaCardData& card : _dataProvider.GetCardsData()) {
    const Path folder = Folders::Current().SavesFolder("mandala", card.FileName());
    drawn[std::size_t(card.mode)] += _drawnPictures.MayHave(folder / "icon.png");
  }
  _analyticsSender.SendProgressEvent_mandala(drawn[3], drawn[0], drawn[1], drawn[2]);
}

void MandalaMenuController::Subscribe() {
  GalleryMenuController::Subscribe();
  _modeSwitcher->onModeSelect.Add(*this, &MandalaMenuController::SaveMode);
}

void MandalaMenuController::SaveMode(MandalaMode mode) {
  _analyticsSender.SendChangeCategoryMandalaMenu(NameOf(mode));
  _chosen.mode = mode;
}

void MandalaMenuController::Choose(const Menus::ICardData& card) {
  const auto& data = dynamic_cast<const MandalaCardData&>(card);
  _chosen.mode = data.mode;
  _chosen.SetCardData(data);
  _analyticsSender.analyticsCategory = NameOf(data.mode);
  const std::string category = _chosen.IsMultiMode() ? "Free" : NameOf(data.mode);
  _analyticsSender.SendEvent("ds_image_icon_clicked",
                             {{"image", data.FileName()},
                              {"category", Analytics::GetMandalaCategoryName(category)},
                              {"scene", "select_image_mandala"}});
}

}  // namespace App::Mandala
