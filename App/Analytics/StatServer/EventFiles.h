#pragma once
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "App/Analytics/StatServer/AnalyticsEvent.h"
#include "Async/Task.h"
#include "Storage/Folders.h"

namespace App::Analytics::StatServer {

// The waiting events' files, one each. All that is asked for is done on a worker thread, in that order; what
// fails is left as it is.
class EventFiles {
 public:
  struct Start {
    std::int64_t oldest = 0;  // seconds of the Unix time; those from before are deleted
    std::string oldQueue;     // a list that an earlier version of the app has left
  };
  struct Found {
    std::vector<EventRecord> events;  // the oldest first
    bool isOldQueueMoved = false;     // whether the old queue's events are in files now
  };

  explicit EventFiles(Engine::Path folder);

  // First of all; what is saved and deleted meanwhile waits for it.
  Engine::Task<Found> Open(Start start);
  void Save(const EventRecord& event) { Ask(event->internalId, event); }
  void Delete(const std::string& internalId) { Ask(internalId, nullptr); }

 private:
  struct Work {
    Engine::Path folder;
    std::mutex mutex;
    std::map<std::string, EventRecord> asked;  // without an event: to be deleted
    bool isGoingOn = true;
  };
  void Ask(const std::string& internalId, EventRecord event);
  static void Do(Work& work);

  std::shared_ptr<Work> _work = std::make_shared<Work>();
};

// The form in the file: each object of the payload begins with a member that names its kind.
std::string ToFileText(const AnalyticsEvent& event);
AnalyticsEvent FromFileJson(const Engine::JsonValue& json);

}  // namespace App::Analytics::StatServer
