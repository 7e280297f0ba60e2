#pragma once
#include <string>

#include "Async/Task.h"
#include "Scene/Component.h"

namespace Workshop {

using namespace Engine;

// These classes mend the text of their object later in the frame, once the translation has been put in.

// Makes one line of several.
class OneLineText : public Component {
 public:
  std::string targetValueText = " ";  // in place of each line break

  void ChangeText() { ChangeTextLater().Forget(); }

 private:
  Task<> ChangeTextLater();
};

// Leaves out what stands before the first letter: "5 years" becomes "years".
class YearTextTrimmer : public Component {
 public:
  void Trim() { TrimLater().Forget(); }

 private:
  Task<> TrimLater();
};

}  // namespace Workshop
