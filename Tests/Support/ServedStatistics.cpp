#include "Support/ServedStatistics.h"

#include <chrono>
#include <sstream>
#include <thread>

#include "Storage/JsonValue.h"

using namespace Engine;

namespace {

bool IsEvent(const std::string& line) try {
  const JsonValue event = JsonValue::Parse(line);
  const JsonValue *type = event.Find("event_type"), *time = event.Find("timestamp");
  return type && type->Is<std::string>() && time && time->Is<std::int64_t>();
} catch (const std::exception&) {
  return false;
}

void GiveVariants(const httplib::Request& request, httplib::Response& response) {
  const JsonValue asked = JsonValue::Parse(request.body);
  JsonValue::Array variants;
  for (const JsonValue& key : *asked.Find("experiment_key")->As<JsonValue::Array>()) {
    JsonValue::Object variant{{"experiment_key", key}, {"variant_key", JsonValue(std::string("b"))}};
    variants.push_back(JsonValue(std::move(variant)));
  }
  response.set_content(JsonValue(std::move(variants)).Write(), "application/json");
}

void TakeSuccess(const httplib::Request&, httplib::Response& response) {
  response.set_content(R"({"data":"","error":{"code":0}})", "application/json");
}

}  // namespace

void ServedStatistics::DefineAnswers(httplib::Server& library) {
  library.Post("/apps/stat/events",
               [this](const auto& request, auto& response) { Answer(request, response); });
  library.Post("/apps/ab-testing", GiveVariants);
  library.Post("/apps/ab-testing/success", TakeSuccess);
}

void ServedStatistics::Answer(const httplib::Request& request, httplib::Response& response) {
  std::string reply;
  if (!IsLost(Cut::BeforeItComes)) reply = Take(request.body);
  if (reply.empty() || IsLost(Cut::BeforeTheAnswer)) return void(response.status = 503);
  std::this_thread::sleep_for(std::chrono::seconds(secondsToAnswer));
  response.set_content(reply, "application/json");
}

std::string ServedStatistics::Take(const std::string& body) {
  const std::lock_guard lock(mutex_);
  std::istringstream lines(body);
  std::string errors;
  int total = 0, failed = 0;
  for (std::string line; std::getline(lines, line); ++total) {
    if (IsEvent(line))
      taken_.push_back(line);
    else
      errors += std::string(failed++ ? "," : "") + R"({"index":)" + std::to_string(total) +
                R"(,"error":"no event"})";
  }
  return R"({"data":{"total":)" + std::to_string(total) + R"(,"succeeded":)" +
         std::to_string(total - failed) + R"(,"failed":)" + std::to_string(failed) + R"(,"errors":[)" +
         errors + "]}}";
}

bool ServedStatistics::IsLost(Cut where) {
  std::unique_lock lock(mutex_);
  if (cut_ != where) return false;
  ++lost_;
  changed_.notify_all();
  changed_.wait(lock, [this] { return cut_ == Cut::Nowhere; });
  return true;
}

std::vector<std::string> ServedStatistics::Taken() {
  const std::lock_guard lock(mutex_);
  return taken_;
}

void ServedStatistics::CutLine(Cut where) {
  const std::lock_guard lock(mutex_);
  cut_ = where;
}

void ServedStatistics::WaitUntilSomethingCame() {
  std::unique_lock lock(mutex_);
  changed_.wait(lock, [this] { return lost_ > 0; });
}

void ServedStatistics::MendLine() {
  const std::lock_guard lock(mutex_);
  cut_ = Cut::Nowhere;
  changed_.notify_all();
}
