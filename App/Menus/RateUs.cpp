#include "App/Menus/RateUs.h"

#include "Core/Run.h"
#include "Scene/Scenes.h"
#include "Storage/Preferences.h"

namespace App::Menus {
namespace {

using namespace Engine;

constexpr const char* RateUsDialoguePreferencesKey_Score = "RateUsDialogue_Score";

struct Live {
  Ref<RateUs> instance;
};

}  // namespace

Ref<RateUs>& RateUs::instance() { return OfRun<Live>().instance; }

int RateUs::GetScore() const { return Preferences::Current().GetInt(RateUsDialoguePreferencesKey_Score); }
void RateUs::SetScore(int score) { Preferences::Current().SetInt(RateUsDialoguePreferencesKey_Score, score); }

void RateUs::OnStart() {
  if (instance()) return;
  instance() = *this;
  Scenes::Current().KeepAcrossScenes(Object());
}

}  // namespace App::Menus
