#include "Workshop/Parents/ParentsPages.h"

#include "App/ForParents/Content/DownloadsContent.h"
#include "App/ForParents/ForParentsSettings.h"
#include "Scene/Scenes.h"
#include "Workshop/Bench.h"

namespace Workshop {
namespace {

using namespace App::ForParents;

class ParentsPages : public Component {
 public:
  void OnStart() override {
    _settings->HiddenPages.clear();
    _settings->HasOrientationButtons = true;
    std::vector<DownloadsIcon> icons;
    for (const std::string name : {"Draw1", "Draw2", "Learn1"})
      icons.push_back({name, UI::SpriteNamed("Parents/" + name)});
    DownloadsContent::Current().SetPageContent("Downloads", "Tap a picture twice to remove it.", icons);
    Scenes::Current().Load("ForParents_DS").Forget();
  }

 private:
  Needs<ForParentsSettings> _settings{*this};
};

}  // namespace

void BuildParentsPages(SceneObject&, UI::Canvas& canvas) { canvas.Object().AddComponent<ParentsPages>(); }

}  // namespace Workshop
