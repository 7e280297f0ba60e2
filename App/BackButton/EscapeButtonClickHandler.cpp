#include "App/BackButton/EscapeButtonClickHandler.h"

#include "Core/Time.h"
#include "Input/EventSystem.h"
#include "Input/Input.h"
#include "Scene/Scenes.h"

namespace App::BackButton {

EscapeButtonClickHandler::OfTheRun& EscapeButtonClickHandler::State() { return OfRun<OfTheRun>(); }

void EscapeButtonClickHandler::OnCreated() {
  if (State()._instance) return Object().Destroy();
  State()._instance = *this;
  Scenes::Current().KeepAcrossScenes(Object());
}

void EscapeButtonClickHandler::OnUpdate() {
  OfTheRun& state = State();
  state._frameCounter += Time::Current().delta;
  if (!Input::Current().WasPressed(Key::Back) || !EventSystem::Current()) return;
  if (state._frameCounter <= FrameDelta) return;
  state.OnBackButtonClicked();
  state._frameCounter = 0;
}

}  // namespace App::BackButton
