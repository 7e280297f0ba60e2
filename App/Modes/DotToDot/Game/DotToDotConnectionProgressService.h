#pragma once
#include "App/ThenColor/ThenColorProgress.h"

namespace App::DotToDot {

using namespace Engine;

// "connection_status.json" in the picture's folder.
struct DotToDotProgressData {
  bool isConnectionFinished = false, isRecentlyFinished = false;
  void Describe(auto& member) {
    member("IsConnectionFinished", isConnectionFinished), member("IsRecentlyFinished", isRecentlyFinished);
  }
};

// Remembers that a picture's dots are joined, until the child begins it anew.
class DotToDotConnectionProgressService : public ThenColor::ThenColorProgress {
 public:
  using ThenColorProgress::ThenColorProgress;

  bool IsFirstStageCompleted() const override;
  void ClearProgress() override;

 protected:
  void KeepFirstStageCompleted() override;

 private:
  Path Folder() const;
};

}  // namespace App::DotToDot
