#include "App/Modes/Characters/Menus/Gallery/GalleryScene.h"

#include "App/Menus/MenuBackButton.h"
#include "App/Menus/MenuBackgrounds.h"
#include "App/Menus/RateUsHandler.h"
#include "App/Modes/Characters/Menus/Gallery/WorldGalleryController.h"
#include "App/Sounds/ScrollMovingSoundPlayer.h"
#include "Graphics/Camera.h"
#include "Scene/Scenes.h"

namespace App::Characters {
namespace {

void AddCards(UI::Canvas& screen, WorldGallerySceneData& view) {
  UI::ScrollRect& scroll = UI::AddScroll(screen, "Characters").Stretch().Horizontal();
  scroll.Object().AddComponent<Sounds::ScrollMovingSoundPlayer>();
  UI::Grid& grid = UI::AddGrid(scroll, "Grid").Spacing({40, 32}).Align(UI::Left);
  scroll.Show(grid);
  view.scroll = scroll;
  view.grid = grid;
}

void AddTitle(UI::Canvas& screen, WorldGallerySceneData& view) {
  UI::Image& tag = UI::AddImage(screen, "TitleTag", "UI/PillPaper").Untouchable().Dock(UI::Top).Hide();
  tag.At(0, -36).Size(560, 130);
  view.titleTag = tag;
  view.title = UI::AddText(tag, "Title").Untouchable().Stretch(40, 22, 40, 16).FitFont(64).OneLine();
}

void RegisterServices(Scope::Builder& builder, WorldGallerySceneData& view) {
  builder.RegisterInstance(view);
  builder.Register<Menus::RateUsHandler>();
  builder.Register<CharacterLoaderFromMenu>();
  builder.Register<CharacterAutoLoadService>()
      .With(Ref<UI::ScrollRect>(view.scroll))
      .AsSelf()
      .As<IAutoLoadService>();
  builder.Register<WorldGalleryNotificationsSaverService>();
  builder.Register<Menus::NewContentNotificationsService>().As<Menus::INewContentNotificationsService>();
  builder.Register<Menus::ScrollPositionSaverService>()
      .With(std::string("Gallery"))
      .With(Ref<UI::ScrollRect>(view.scroll))
      .As<Menus::IScrollPositionSaverService>();
  builder.Register<CharacterCardFiller>();
  builder.Register<GalleryCards>();
  builder.Register<WorldGalleryController>();
}

void BuildGallery(SceneObject& scene) {
  scene.AddChild("Camera").AddComponent<Camera>();
  Menus::AddMenuBackground(scene);
  UI::Canvas& screen = UI::AddCanvas(scene, "Screen");
  auto& view = screen.Object().AddComponent<WorldGallerySceneData>();
  view.backgroundImage = UI::AddImage(screen, "Background").Untouchable().Hide();
  AddCards(screen, view);
  AddTitle(screen, view);
  view.homeButton = Menus::AddBackButton(screen);
  scene.AddScope([&view](Scope::Builder& builder) { RegisterServices(builder, view); });
}

}  // namespace

void DefineGallery() {
  DefineCharacterCard();
  Scenes::Current().Define("Gallery", BuildGallery);
}

}  // namespace App::Characters
