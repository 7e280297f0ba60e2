#include "Support/ToldEvents.h"

#include <fnmatch.h>

#include <algorithm>

#include "Core/Failure.h"
#include "Core/Run.h"
#include "Device/Device.h"
#include "Storage/JsonValue.h"

using namespace Engine;

namespace Play {
namespace {

std::string AsText(const std::string& text) { return text; }
std::string AsText(auto number) { return std::to_string(number); }

// The text that the other TextOf makes of an event, from the line of JSON that came to the server.
std::string TextOf(const std::string& line) {
  const JsonValue event = JsonValue::Parse(line);
  std::string text = event.Find("event_type")->AsText();
  if (const auto* members = event.Find("payload")->As<JsonValue::Object>())
    for (const auto& [name, value] : *members) text += " " + name + "=" + value.AsText();
  return text;
}

}  // namespace

std::string TextOf(const StatisticsEvent& event) {
  std::string text = event.name;
  for (const auto& [name, value] : event.parameters)
    text += " " + name + "=" + std::visit([](const auto& v) { return AsText(v); }, value);
  return text;
}

ToldEvents& ToldEvents::Current() { return OfRun<ToldEvents>(); }

void ToldEvents::Forget() { next_ = Device::Current().statistics.size(); }

void ToldEvents::Expect(const std::string& event) {
  const auto& all = Device::Current().statistics;
  const std::string told = next_ < all.size() ? TextOf(all[next_++]) : "";
  if (fnmatch(event.c_str(), told.c_str(), 0) != 0)
    throw Failure("the statistics were told \"" + told + "\", not \"" + event + "\"");
}

bool ToldEvents::AreAll(const std::vector<std::string>& taken) const {
  std::vector<std::string> told, came;
  for (const StatisticsEvent& event : Device::Current().statistics)
    if (event.service == "MMP") told.push_back(TextOf(event));
  for (const std::string& line : taken) came.push_back(TextOf(line));
  return std::ranges::is_permutation(told, came);
}

}  // namespace Play
