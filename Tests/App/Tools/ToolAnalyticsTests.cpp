#include <gmock/gmock.h>

#include "App/Tools/Analytics/GameProcessAnalyticsSender.h"
#include "Core/Run.h"
#include "Device/Device.h"

namespace App::Tools {
namespace {

using testing::ElementsAre;

struct Stage : Game::IStateProvider {
  Game::State state = Game::State::Coloring;
  Game::State CurrentState() const override { return state; }
  Game::State PreviousState() const override { return state; }
};

TEST(ToolAnalyticsTests, TellsWhatChangedFromWhatToWhat) {
  const Engine::Run run;
  Stage stage;
  Analytics::AnalyticsSender analytics;
  GameProcessAnalyticsSender sender(stage, analytics);
  sender.OnUserUpdatedColor(4);
  stage.state = Game::State::Mandala;
  sender.OnUserChangedTool(ToolType::Brush);
  stage.state = Game::State::FreeDrawing;
  sender.OnUserUpdatedColor(7);
  sender.OnUserUpdatedColor(7);
  stage.state = Game::State::Animation;
  sender.OnUserChangedTool(ToolType::Fill);

  std::vector<std::string> told;
  for (const Engine::StatisticsEvent& event : Engine::Device::Current().statistics) {
    const auto text = [&](int index) { return std::get<std::string>(event.parameters[index].second); };
    told.push_back(text(1) + " > " + text(0));
  }
  EXPECT_THAT(told, ElementsAre("drawmarker_color_-1 > drawmarker_color_4", "drawmarker > brush",
                                "drawmarker_color_4 > brush_color_7"));
}

}  // namespace
}  // namespace App::Tools
