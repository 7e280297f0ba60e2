#pragma once
#include <string>
#include <vector>

namespace Play {

// How long the app works on its frames, stage by stage, and how much memory it has used at most. What other
// programs do makes frames slower, but not the processor's time: without them a frame never takes longer.
class FrameTimes {
 public:
  ~FrameTimes() { Print(); }

  void Begin(std::string stage);  // prints the one before
  bool IsOn() const { return !stage_.empty(); }
  void Start();
  void End();
  // After a frame of a change of screen: lets the rest of its time pass, and counts all of it as waiting.
  void WaitForNext();

 private:
  struct Moment {
    double clock = 0, processor = 0, mainThread = 0;  // milliseconds
    static Moment Now();
  };
  void Print();

  std::string stage_;
  bool hasTitle_ = false;
  Moment start_;
  std::vector<double> clock_, processor_, mainThread_;  // of each frame
  double waited_ = 0;
};

}  // namespace Play
