#include "Workshop/Statistics/ToldEvents.h"

#include "Device/Device.h"
#include "Workshop/Behaviours/AppBehaviours.h"
#include "Workshop/Statistics/ServiceSingletons.h"
#include "Workshop/Statistics/SessionRecords.h"

namespace Workshop {
namespace {

constexpr std::ptrdiff_t ShownEvents = 8;

std::string TextOf(const StatisticsEvent& event) {
  std::string text = event.service + "  " + event.name;
  for (const auto& [name, value] : event.parameters)
    if (const auto* shown = std::get_if<std::string>(&value)) text += "  " + name + "=" + *shown;
  return text;
}

class SessionText : public SessionRecords {
 public:
  void OnUpdate() override {
    Object().Get<UI::Label>().Say("Start number " + std::to_string(start.SessionCount) + "; played for " +
                                  std::to_string(end.SecondsPlayed) + " s, then away for " +
                                  std::to_string(start.SecondsPassed) + " s");
  }
};

}  // namespace

void ToldEvents::OnUpdate() {
  const auto& events = Device::Current().statistics;
  if (events.size() == count_) return;
  count_ = events.size();
  const int waiting = AnalyticsSenderSingleton::Instance()->Service().GetPendingEventCount();
  std::string text = std::to_string(waiting) + " wait for the server";
  const std::ptrdiff_t shown = std::min(ShownEvents, std::ssize(events));
  for (auto event = events.end() - shown; event != events.end(); ++event) text += "\n" + TextOf(*event);
  Object().Get<UI::Label>().Say(text);
}

void BuildStatistics(SceneObject&, UI::Canvas& canvas) {
  UI::AddText(canvas, "Told")
      .Stretch(60, 60, 180, 230)
      .Align(TextAlign::TopLeft)
      .FitFont(30)
      .Color(Ink)
      .Object()
      .AddComponent<ToldEvents>();
  UI::AddText(canvas, "Session")
      .Dock(UI::TopRight)
      .At(-30, -50)
      .Size(680, 100)
      .FitFont(30)
      .Color(Ink)
      .Object()
      .AddComponent<SessionText>();
  UI::Button& button = AddTextButton(canvas, "Tell", "Tell of a tap").Dock(UI::Bottom).At(0, 40);
  button.Object().AddComponent<AnalyticsButton>().buttonName = "btn_workshop";
}

}  // namespace Workshop
