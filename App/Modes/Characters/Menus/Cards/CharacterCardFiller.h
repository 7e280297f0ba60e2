#pragma once
#include "App/Menus/DrawnPictures.h"
#include "App/Menus/NewContentNotificationsService.h"
#include "App/Modes/Characters/Content/TracingProgress.h"
#include "App/Modes/Characters/Menus/Cards/CharacterCardView.h"

namespace App::Characters {

// A picture is neither on the device nor to be had from the server.
struct ContentMissing : Failure {
  using Failure::Failure;
};

// Tells a card which character it offers, with its badges and its picture: the child's own drawing if there
// is one. Without any picture it fails with ContentMissing.
class CharacterCardFiller : public Tracked {
 public:
  CharacterCardFiller(ContentDelivery::ContentDeliveryService& contentDeliveryService,
                      Menus::DrawnPictures& drawnPictures,
                      const Menus::INewContentNotificationsService& newContent,
                      const TracingProgress& tracingProgress)
      : _contentDeliveryService(contentDeliveryService),
        _drawnPictures(drawnPictures),
        _newContent(newContent),
        _tracingProgress(tracingProgress) {}

  // Reads at once whether the character is new, so the caller may mark it as seen right after. The token is
  // handed on to the card.
  Task<> FillAsync(Ref<CharacterCardView> card, ContentDelivery::World world,
                   ContentDelivery::Character character, CancellationToken token);

 private:
  CharacterCardData Describe(const ContentDelivery::World& world,
                             const ContentDelivery::Character& character) const;
  Task<Shared<Sprite>> PictureOf(CharacterCardData cardData, CancellationToken token);

  ContentDelivery::ContentDeliveryService& _contentDeliveryService;
  Menus::DrawnPictures& _drawnPictures;
  const Menus::INewContentNotificationsService& _newContent;
  const TracingProgress& _tracingProgress;
};

}  // namespace App::Characters
