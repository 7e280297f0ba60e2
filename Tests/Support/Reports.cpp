#include "Support/Reports.h"

#include "Device/Device.h"
#include "Storage/JsonValue.h"
#include "Storage/Preferences.h"
#include "Support/PlayedSounds.h"
#include "Support/VisibleObjects.h"

using namespace Engine;

namespace Play {
namespace {

using Object = JsonValue::Object;

JsonValue Value(const std::string& text) { return JsonValue(JsonValue::Data(text)); }
JsonValue Value(bool value) { return JsonValue(JsonValue::Data(value)); }
JsonValue Value(double number) { return JsonValue(JsonValue::Data(number)); }
JsonValue Value(long long number) { return JsonValue(JsonValue::Data(std::int64_t(number))); }

std::string List(JsonValue::Array items) {
  return JsonValue(JsonValue::Data(std::move(items))).Write(1) + "\n";
}

}  // namespace

std::string TreeReport() {
  JsonValue::Array items;
  for (const VisibleObject& object : VisibleObjects())
    items.push_back(JsonValue(JsonValue::Data(Object{{"path", Value(object.path)},
                                                     {"text", Value(object.text)},
                                                     {"x", Value(double(object.place.x))},
                                                     {"y", Value(double(object.place.y))},
                                                     {"width", Value(double(object.place.width))},
                                                     {"height", Value(double(object.place.height))},
                                                     {"touchable", Value(object.isTouchable)}})));
  return List(std::move(items));
}

std::string PreferencesReport() { return Preferences::Current().ToText(); }

std::string EventsReport() {
  JsonValue::Array items;
  for (const StatisticsEvent& event : Device::Current().statistics) {
    Object parameters;
    for (const auto& [name, value] : event.parameters)
      parameters.push_back({name, std::visit([](const auto& v) { return Value(v); }, value)});
    items.push_back(JsonValue(
        JsonValue::Data(Object{{"service", Value(event.service)},
                               {"name", Value(event.name)},
                               {"parameters", JsonValue(JsonValue::Data(std::move(parameters)))}})));
  }
  return List(std::move(items));
}

std::string SoundsReport() {
  JsonValue::Array items;
  for (const PlayedSound& played : PlayedSounds())
    items.push_back(JsonValue(JsonValue::Data(Object{{"name", Value(played.clip)},
                                                     {"group", Value(played.group)},
                                                     {"time", Value(played.time)},
                                                     {"muted", Value(played.isMuted)}})));
  return List(std::move(items));
}

}  // namespace Play
