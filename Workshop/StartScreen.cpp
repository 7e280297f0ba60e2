#include "Workshop/StartScreen.h"

#include "App/Menus/MenuBackgrounds.h"
#include "Scene/Scenes.h"
#include "Workshop/Behaviours/SmallBehaviours.h"
#include "Workshop/Brushes/PaintingTestScene.h"
#include "Workshop/Buttons/ClearButton.h"
#include "Workshop/Console/DeveloperConsole.h"
#include "Workshop/MenuScroll/TestScroll.h"
#include "Workshop/Motion/BezierMoving.h"
#include "Workshop/Numbers/ImageQuadrantCalculator.h"
#include "Workshop/Numbers/Panels.h"
#include "Workshop/Numbers/ParticleFromColliderEditor.h"
#include "Workshop/Numbers/RippleEffectUIController.h"
#include "Workshop/Numbers/TextureBrushButton.h"
#include "Workshop/Overlays/Overlays.h"
#include "Workshop/Pages/AutoFlip.h"
#include "Workshop/Parents/ParentsPages.h"
#include "Workshop/Pixels/RedPixelCounter.h"
#include "Workshop/Pixels/TileHelpHighlighter.h"
#include "Workshop/Samples/ContentDeliverySample.h"
#include "Workshop/Samples/LanguageSamples.h"
#include "Workshop/Samples/SoundSamples.h"
#include "Workshop/Shelf/OlderShelves.h"
#include "Workshop/Shelf/StoreSheet.h"
#include "Workshop/Stars/StarParts.h"
#include "Workshop/Stars/StarsDebugScene.h"
#include "Workshop/Statistics/ToldEvents.h"
#include "Workshop/Testers/DebugComponents.h"
#include "Workshop/Testers/QaLauncher.h"
#include "Workshop/Texts/MissingLetters.h"
#include "Workshop/Transitions/SceneChanges.h"
#include "Workshop/Transitions/SceneTransition.h"

namespace Workshop {
namespace {

class StartScreen : public Component {
 public:
  void OnStart() override { AddWayBack(), AddConsole(); }
  void Open(std::string scene) {
    SceneTransition::_instance().previouSceneName = "Workshop";
    Scenes::Current().Load(std::move(scene)).Forget();
  }
};

void Build(SceneObject& scene) {
  App::Menus::AddMenuBackground(scene);
  UI::Canvas& canvas = UI::AddCanvas(scene, "Screen");
  auto& self = canvas.Object().AddComponent<StartScreen>();
  UI::AddText(canvas, "Title", "Workshop")
      .Dock(UI::TopLeft)
      .At(40, -40)
      .Size(500, 90)
      .Align(TextAlign::Left)
      .Color(Ink)
      .FontSize(56);
  UI::Grid& grid = UI::AddGrid(canvas, "Benches").Cell({310, 105}).Spacing({20, 20}).Columns(5);
  grid.Align(UI::Top).Stretch(40, 40, 40, 170);
  for (const Bench& bench : Benches())
    AddTextButton(grid, bench.name, bench.title).Clicked.Add(self, [&self, scene = bench.name] {
      self.Open(scene);
    });
}

}  // namespace

const std::vector<Bench>& Benches() {
  static const std::vector<Bench> benches{
      {"QaLauncher", "Content server, clear the cache", BuildQaLauncher},
      {"BrushTest", "Brushes"},
      {"StarsDebug", "Characters of stars"},
      {"NumberPanels", "Numbers: choices", Numbers::BuildPanels},
      {"Quarters", "Numbers: quarters", Numbers::BuildQuarters, true},
      {"Ripples", "Numbers: ripples", Numbers::BuildRipples, true},
      {"TextureBrushes", "Numbers: patterned paint", Numbers::BuildTextureBrushes, true},
      {"FilledOutline", "Particles from an outline", Numbers::BuildFilledOutline, true},
      {"TileHelp", "Pixels: a light that calls", BuildTileHelp, true},
      {"RedPixels", "Red pixels of a guide", BuildRedPixels, true},
      {"MissingLetters", "Letters without a typeface", BuildMissingLetters},
      {"SceneChanges", "Changes of scene", BuildSceneChanges},
      {"MenuScroll", "A menu that goes round", BuildMenuScroll, true},
      {"Languages", "Languages", BuildLanguages},
      {"AudioTest", "Sound manager: menu", BuildAudioTest},
      {"GameTest", "Sound manager: game", BuildGameAudioTest},
      {"Downloads", "Downloads", BuildDownloads},
      {"Overlays", "Overlays", BuildOverlays},
      {"Behaviours", "Small behaviours", BuildBehaviours},
      {"Paths", "Along curves", BuildPaths},
      {"Bin", "A bin to drag up", Common::BuildBin},
      {"Statistics", "What the statistics hear", BuildStatistics},
      {"Animations", "The mascot", BuildAnimations, true},
      {"Book", "A book to turn pages", BuildBook},
      {"ShelfForParents", "Other apps, for parents"},
      {"OlderShelf", "Other apps, as it was"},
      {"ParentsPages", "All pages for parents", BuildParentsPages},
      {"StarParts", "Stars on a character", Stars::BuildStarParts, true},
      {"StoreSheet", "A store's page", BuildStoreSheet},
  };
  return benches;
}

void DefineScenes() {
  Scenes::Current().Define("Workshop", Build);
  DefinePaintingTest();
  DefineStarsDebug();
  DefineOlderShelves();
  DefineScenesToChangeTo();
  for (const Bench& bench : Benches())
    if (bench.build) bench.Define();
}

}  // namespace Workshop
