#pragma once
#include <string>
#include <variant>

#include "Async/Task.h"
#include "Storage/FileCalls.h"

namespace App::ContentDelivery {

struct PreferenceKey {
  std::string name;
};

// Where the text of a fetched document is kept.
using DocumentPlace = std::variant<PreferenceKey, Engine::Path>;

std::string ReadDocument(const DocumentPlace& place);  // empty when there is none
Engine::Task<> WriteDocument(const DocumentPlace& place, const std::string& text,
                             Engine::CancellationToken token);
// The one that came with the app. Empty, and an error in the log, when none did.
std::string ReadPackedDocument(const std::string& name);

}  // namespace App::ContentDelivery
