#pragma once
#include "Core/Event.h"
#include "Scene/Component.h"

namespace App::BackButton {

using namespace Engine;

// Tells everybody who subscribed of the back key, at most once in 0.6 s and only while the interface is on.
// For overlays that close themselves. The first one stays for the whole run; later ones remove themselves.
class EscapeButtonClickHandler : public Component {
 public:
  static constexpr double LeastPause = 0.6;

  static void Subscribe(Delegate<> callback) { State().onBackButtonClicked.Add(std::move(callback)); }
  static void Unsubscribe(const Delegate<>& callback) { State().onBackButtonClicked.Remove(callback); }

  void OnCreated() override;
  void OnUpdate() override;

 private:
  struct OfTheRun {
    Ref<EscapeButtonClickHandler> instance;
    Event<> onBackButtonClicked;
    double secondsSinceLast = 0;
  };
  static OfTheRun& State();
};

}  // namespace App::BackButton
