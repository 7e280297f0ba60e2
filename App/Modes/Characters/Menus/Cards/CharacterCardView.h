#pragma once
#include "App/Analytics/AnalyticsSender.h"
#include "App/ContentDelivery/ContentDeliveryService.h"
#include "App/Modes/Characters/Content/CharacterCardData.h"
#include "App/Modes/Characters/Menus/Cards/AutoLoadService.h"
#include "App/Modes/Characters/Menus/Cards/CardParts.h"
#include "App/Popups/PopupsShowingService.h"
#include "App/Sounds/CommonSounds.h"

namespace App::Characters {

// The card of a character. A tap:
// 1. The card can't be tapped any more.
// 2. What is not on the device is downloaded, while a circle turns on the card.
// 3. When the character's and its world's bundles are loaded, onSelect is raised: the card's owner opens the
//    picture or makes the card tappable again.
// Whatever fails, the card has its download mark and can be tapped again.
class CharacterCardView : public BaseCardView {
 public:
  static constexpr double MinimalLoadingDuration = 1.5, MaximumLoadingDuration = 5;

  Event<CharacterCardView&> onTapped;
  Event<CharacterCardView&, bool> onSelect;  // whether it was on the device

  Required<BaseCardContent> content{*this, "content"};
  Required<LoadingComponent> loading{*this, "loading"};
  Required<NewContentNotificationComponent> newContentNotification{*this, "newContentNotification"};
  Required<PaintingInProgressComponent> paintingInProgress{*this, "paintingInProgress"};
  Required<FrameCardComponent> frame{*this, "frame"};

  std::optional<CharacterCardData> data;
  std::shared_ptr<ContentDelivery::DownloadedWorld> downloadedWorld;
  std::shared_ptr<ContentDelivery::DownloadedCharacter> downloadedCharacter;

  // The token is that of the card's owner: once it is cancelled, the card opens nothing any more.
  void Init(CharacterCardData card, CancellationToken token);
  void ShowState();  // badges and the download mark
  void SetInteractable(bool isOn) { content->button->isInteractable = isOn; }
  Task<> ReleaseWhenQuiet();  // can be tapped again when nothing is being downloaded any more

  void OnCreated() override { content->button->OnClick(*this, &CharacterCardView::HandleButtonClicked); }

 private:
  void HandleButtonClicked();
  Task<> HandleButtonClickedAsync();
  void ReportTap();
  Task<bool> TryLoadAsync(bool isCached);
  Task<bool> DownloadAsync();
  Task<> DownloadCharacterAsync(CancellationToken token);
  Task<> LoadFromDeviceAsync();

  Needs<IAutoLoadService> _autoLoadService{*this};
  Needs<ContentDelivery::ContentDeliveryService> _contentDeliveryService{*this};
  Needs<ContentDelivery::IInternetDataTransferChecker> _internetDataTransferChecker{*this};
  Needs<Popups::PopupsShowingService> _popupsShowingService{*this};
  Needs<Analytics::AnalyticsSender> _analyticsSender{*this};
  Needs<Sounds::CommonSounds> _commonSounds{*this};
  CancellationToken _sceneToken;
};

// The template "CharacterCard"; it fits any size.
void DefineCharacterCard();
CharacterCardView& AddCharacterCard(SceneObject& parent);

}  // namespace App::Characters
