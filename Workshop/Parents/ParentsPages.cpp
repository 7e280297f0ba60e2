#include "Workshop/Parents/ParentsPages.h"

#include "App/ForParents/Content/DownloadsContent.h"
#include "App/ForParents/ForParentsSettings.h"
#include "App/ParentalGate/SumGate.h"
#include "Scene/Scenes.h"
#include "Workshop/Bench.h"

namespace Workshop {
namespace {

using namespace App::ForParents;

class ParentsPages : public Component {
 public:
  void OnStart() override {
    _settings->hiddenPages.clear();
    _settings->hasOrientationButtons = true;
    std::vector<DownloadsIcon> icons;
    for (const std::string name : {"Draw1", "Draw2", "Learn1"})
      icons.push_back({name, UI::SpriteNamed("Parents/" + name)});
    DownloadsContent::Current().SetPageContent("Downloads", "Tap a picture twice to remove it.", icons);
    Gate().SetDifficultyLevel(true);
    Gate().Show({*this, &ParentsPages::Open}, {*this, &ParentsPages::Leave});
  }

 private:
  static App::ParentalGate::SumGate& Gate() { return *App::ParentalGate::SumGate::Instance(); }
  void Open() { Go("ForParents_DS"); }
  void Leave() { Go("Workshop"); }
  void Go(const std::string& scene) {
    Gate().SetDifficultyLevel(false);
    Scenes::Current().Load(scene).Forget();
  }

  Needs<ForParentsSettings> _settings{*this};
};

}  // namespace

void BuildParentsPages(SceneObject&, UI::Canvas& canvas) { canvas.Object().AddComponent<ParentsPages>(); }

}  // namespace Workshop
