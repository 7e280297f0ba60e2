#include "App/BackButton/EscapeButtonClickHandler.h"

#include "Core/Time.h"
#include "Input/EventSystem.h"
#include "Input/Input.h"
#include "Scene/Scenes.h"

namespace App::BackButton {

EscapeButtonClickHandler::OfTheRun& EscapeButtonClickHandler::State() { return OfRun<OfTheRun>(); }

void EscapeButtonClickHandler::OnCreated() {
  if (State().instance) return Object().Destroy();
  State().instance = *this;
  Scenes::Current().KeepAcrossScenes(Object());
}

void EscapeButtonClickHandler::OnUpdate() {
  OfTheRun& state = State();
  state.secondsSinceLast += Time::Current().delta;
  if (!Input::Current().WasPressed(Key::Back) || !EventSystem::Current()) return;
  if (state.secondsSinceLast <= LeastPause) return;
  state.onBackButtonClicked();
  state.secondsSinceLast = 0;
}

}  // namespace App::BackButton
