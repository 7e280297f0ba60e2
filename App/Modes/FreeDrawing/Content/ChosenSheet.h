#pragma once
#include "App/Painting/Progress/IChosenPicture.h"

namespace App::FreeDrawing {

using namespace Engine;

// Which sheet the child chose: the menu sets it, the game opens it.
class ChosenSheet : public Painting::IChosenPicture {
 public:
  std::string FileName() const override { return _fileName; }
  void SetFileName(std::string name) { _fileName = std::move(name); }
  std::string AnalyticsName() const override { return "free_drawing_" + _fileName; }

 private:
  std::string _fileName;
};

}  // namespace App::FreeDrawing
