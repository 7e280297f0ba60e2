#include "Support/PlayNumbers.h"

#include <cstdio>

#include "App/Modes/ColorByNumber/Content/ColorByNumberCards.h"
#include "App/Modes/ColorByNumber/Game/Picture/NumberedField.h"
#include "Graphics/Camera.h"
#include "Scene/Scenes.h"
#include "Support/Player.h"
#include "Support/VisibleObjects.h"

namespace Play {
namespace {

using namespace Engine;
using App::ColorByNumber::NumberedField;

constexpr int Attempts = 3;
constexpr double UntilNextQuarter = 12;

bool IsFinished() { return FindVisible("Replay").has_value(); }

void WaitForFields(Player& player) {
  for (double seconds = 0; FieldsLeft().empty() && !IsFinished(); seconds += 0.1) {
    if (seconds > UntilNextQuarter) throw Failure("no quarter follows");
    player.Wait(0.1);
  }
}

void ColourField(Player& player, NumberedField& field) {
  const std::string number = "Number" + std::to_string(field.colorId + 1);
  for (int attempt = 0; !field.IsClaimed(); ++attempt) {
    if (attempt == Attempts) throw Failure(field.Object().Name() + " can't be coloured");
    player.WaitForObject(number, 3);
    player.Tap(number);
    player.Tap(PlaceOf(field));
  }
}

}  // namespace

std::vector<NumberedField*> FieldsLeft() {
  std::vector<NumberedField*> fields;
  const SceneObject* picture = Scenes::Current().Find("Picture");
  if (!picture) return fields;  // it is still loading
  for (const auto& root : picture->Children())
    for (NumberedField* field : root->GetComponentsInChildren<NumberedField>())
      if (field->collider->IsEnabled() && !field->IsClaimed()) fields.push_back(field);
  return fields;
}

NumberedField& FieldNamed(const std::string& part) {
  for (NumberedField* field : FieldsLeft())
    if (field->Object().Name().starts_with(part)) return *field;
  throw Failure("no field is called " + part);
}

Vec2 PlaceOf(const NumberedField& field) {
  return Camera::Main()->ToScreen(field.labels.at(0)->Place().Position().XY());
}

void ColourNumbers(Player& player, int fields) {
  for (int field = 0; field < fields; ++field) {
    WaitForFields(player);
    if (IsFinished()) return;
    ColourField(player, *FieldsLeft().front());
  }
}

void PlayNumbers(Player& player, const std::string& picture) {
  player.Wait(1);
  player.ScrollTo(picture);
  player.Tap(picture);
  player.WaitForScene("Game", 20);
  ColourNumbers(player);
  player.Wait(2);
  player.Tap("Back");
  player.WaitForScene("ColorByNumberMenu", 20);
}

void PlayAllNumbers(Player& player) {
  for (const std::string& picture : App::ColorByNumber::ColorByNumberCardsConfig().pictures) {
    std::printf("%s\n", picture.c_str());
    std::fflush(stdout);
    PlayNumbers(player, picture);
  }
}

}  // namespace Play
