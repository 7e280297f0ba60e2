#pragma once
#include "Async/Task.h"
#include "Storage/JsonValue.h"

namespace App::Analytics::StatServer {

// Where in the store the installation came from. Asked of the store until it is known, then kept.
class InstallReferrerProvider : public Engine::Tracked {
 public:
  Engine::Task<> Fetch();                                                     // ends in any case
  const Engine::JsonValue& GetReferrerData() const { return _referrerData; }  // null when unknown

 private:
  bool Read(const std::string& text);

  Engine::JsonValue _referrerData;
};

}  // namespace App::Analytics::StatServer
