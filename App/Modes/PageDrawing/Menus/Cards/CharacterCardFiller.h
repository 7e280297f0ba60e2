#pragma once
#include "App/Menus/DrawnImagesService.h"
#include "App/Menus/NewContentNotificationsService.h"
#include "App/Modes/PageDrawing/Content/DrawingProgressService.h"
#include "App/Modes/PageDrawing/Menus/Cards/CharacterCardView.h"

namespace App::PageDrawing {

// Nothing on the device, and the server doesn't give it either.
struct ContentMissing : Failure {
  using Failure::Failure;
};

// Tells a card which character it offers, with its badges and its picture: the child's own drawing if there
// is one. Without any picture it ends as ContentMissing.
class CharacterCardFiller : public Tracked {
 public:
  CharacterCardFiller(ContentDelivery::ContentDeliveryService& contentDeliveryService,
                      Menus::DrawnImagesService& drawnImagesService,
                      const Menus::INewContentNotificationsService& newContent,
                      const DrawingProgressService& drawingProgressService)
      : _contentDeliveryService(contentDeliveryService),
        _drawnImagesService(drawnImagesService),
        _newContent(newContent),
        _drawingProgressService(drawingProgressService) {}

  // Whether the character is new is read at once. The token is the card's from then on.
  Task<> FillAsync(Ref<CharacterCardView> card, ContentDelivery::World world, ContentDelivery::Level level,
                   CancellationToken token);

 private:
  CharacterCardData Describe(const ContentDelivery::World& world, const ContentDelivery::Level& level) const;
  Task<Shared<Sprite>> PictureOf(CharacterCardData character, CancellationToken token);

  ContentDelivery::ContentDeliveryService& _contentDeliveryService;
  Menus::DrawnImagesService& _drawnImagesService;
  const Menus::INewContentNotificationsService& _newContent;
  const DrawingProgressService& _drawingProgressService;
};

}  // namespace App::PageDrawing
