#include "App/Modes/ColorByNumber/Menu/ColorByNumberMenuScene.h"

#include "App/Menus/CardsGallery/CardsMenuController.h"
#include "App/Modes/ColorByNumber/ColorByNumber.h"
#include "App/Modes/ColorByNumber/Content/ColorByNumberCards.h"
#include "App/Modes/ColorByNumber/Content/NumbersSaveService.h"
#include "Scene/Scenes.h"
#include "Scene/Templates.h"

namespace App::ColorByNumber {
namespace {

using ColorByNumberMenuController = Menus::CardsMenuController<ColorByNumberCardData>;

constexpr Vec2 SquareCard{436, 445};

// Shows the snapshot of the child's colours.
class ColorByNumberCardView : public Menus::GalleryCardView {
 protected:
  Path IconPath(const Menus::ICardData& data) const override {
    return NumbersSaveService::SnapshotPath(data.FileName());
  }
};

void BuildCard(SceneObject& card) { Menus::FillFramedCard(card, card.AddComponent<ColorByNumberCardView>()); }

void BuildColorByNumberMenu(SceneObject& scene) {
  const Menus::GalleryMenu menu = Menus::AddGalleryMenu(scene, SquareCard);
  scene.AddScope([menu](Scope::Builder& builder) {
    const auto& pictures = OfRun<ColorByNumberCardsConfig>().pictures;
    Menus::RegisterCardsMenu<ColorByNumberMenuController>(builder, menu, Describe(), pictures);
    builder.OnBuilt([&pictures](Scope& scope) { scope.Resolve<NumbersSaveService>().SaveMissing(pictures); });
  });
}

}  // namespace

void DefineColorByNumberMenu() {
  Templates::Current().Define("ColorByNumberCard", BuildCard);
  Scenes::Current().Define("ColorByNumberMenu", BuildColorByNumberMenu);
}

}  // namespace App::ColorByNumber
