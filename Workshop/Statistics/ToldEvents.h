#pragma once
#include "Workshop/Bench.h"

namespace Workshop {

// The last events that the statistics have heard of, and how many still wait for the maker's server.
class ToldEvents : public Component {
 public:
  void OnUpdate() override;

 private:
  std::size_t count_ = 0;
};

void BuildStatistics(SceneObject& scene, UI::Canvas& canvas);

}  // namespace Workshop
