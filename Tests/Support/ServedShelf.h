#pragma once
#include "Support/ServedContent.h"

// What the shelf of the maker's other apps gets: four that stand for real ones.
class ServedShelf {
 public:
  explicit ServedShelf(const ServedContent& content) : content_(content) {}
  void DefineAnswers(httplib::Server& library);

 private:
  const ServedContent& content_;
};
