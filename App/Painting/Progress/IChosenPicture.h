#pragma once
#include <string>

namespace App::Painting {

// The picture that was chosen in the menu; the same as long as its scene lives.
struct IChosenPicture {
  virtual ~IChosenPicture() = default;
  virtual std::string FileName() const = 0;  // of its save folder
  virtual std::string AnalyticsName() const { return FileName(); }
};

}  // namespace App::Painting
