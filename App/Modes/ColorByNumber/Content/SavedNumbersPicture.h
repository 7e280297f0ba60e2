#pragma once
#include <string>
#include <vector>

namespace App::ColorByNumber {

// How far the child has come with a picture. The names are those of the files.
struct SavedField {
  int Index = 0;
  bool IsPainted = false;
  void Describe(auto& member) { member("Index", Index), member("IsPainted", IsPainted); }
};

// A quarter, with its fields in the picture's order.
struct SavedQuarter {
  bool IsCompleted = false;
  int Index = 0;
  std::vector<SavedField> ImagesData;
  void Describe(auto& member) {
    member("IsComplited", IsCompleted), member("Index", Index), member("ImagesData", ImagesData);
  }
};

struct SavedNumbersPicture {
  std::string ImageId;
  bool IsFullyPainted = false;
  bool IsStartPainting = false;
  std::vector<SavedQuarter> Quarters;
  void Describe(auto& member) {
    member("ImageId", ImageId), member("IsFullyPainted", IsFullyPainted);
    member("IsStartPainting", IsStartPainting), member("StateData", Quarters);
  }
};

}  // namespace App::ColorByNumber
