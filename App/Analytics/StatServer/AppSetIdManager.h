#pragma once
#include <string>

#include "Async/Task.h"

namespace App::Analytics::StatServer {

// Asks the store's services, once a run, which identifier they have given to this installation.
class AppSetIdManager : public Engine::Tracked {
 public:
  AppSetIdManager() { _initialized = Initialize(); }

  const std::string& AppSetId() const { return _appSetId; }  // empty until known, and where there is none
  const Engine::Task<>& Initialized() const { return _initialized; }

 private:
  Engine::Task<> Initialize();

  std::string _appSetId;
  Engine::Task<> _initialized;
};

}  // namespace App::Analytics::StatServer
