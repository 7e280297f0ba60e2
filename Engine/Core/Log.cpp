#include "Core/Log.h"

#include <atomic>
#include <cstdio>
#include <mutex>
#include <thread>
#include <vector>

#include "Core/Run.h"
#include "Core/StackTrace.h"

namespace Engine {
namespace {

const std::thread::id mainThread = std::this_thread::get_id();
std::atomic<LogLevel> lowestPrinted = LogLevel::Info;
std::mutex mutex;
std::vector<LogEntry> fromOtherThreads;

struct Listeners {
  Event<const LogEntry&> received;
};

const char* NameOf(LogLevel level) {
  switch (level) {
    case LogLevel::Info:
      return "info";
    case LogLevel::Warning:
      return "warning";
    case LogLevel::Error:
      return "error";
    case LogLevel::Exception:
      return "exception";
  }
  return "";
}

void Write(LogLevel level, std::string_view text) {
  if (level >= lowestPrinted)
    std::fprintf(stderr, "%s: %.*s\n", NameOf(level), int(text.size()), text.data());
  LogEntry entry{level, std::string(text), level >= LogLevel::Error ? StackTrace() : ""};
  if (std::this_thread::get_id() == mainThread) {
    if (Run::Exists()) OfRun<Listeners>().received(entry);
    return;
  }
  const std::lock_guard lock(mutex);
  fromOtherThreads.push_back(std::move(entry));
}

}  // namespace

void Log::Info(std::string_view text) { Write(LogLevel::Info, text); }
void Log::Warning(std::string_view text) { Write(LogLevel::Warning, text); }
void Log::Error(std::string_view text) { Write(LogLevel::Error, text); }

void Log::Exception(const std::exception_ptr& error, std::string_view doing) {
  const std::string text = TextOf(error);
  Write(LogLevel::Exception, doing.empty() ? text : std::string(doing) + ": " + text);
}

void Log::PrintFrom(LogLevel level) { lowestPrinted = level; }

Event<const LogEntry&>& Log::Received() { return OfRun<Listeners>().received; }

void Log::DeliverFromOtherThreads() {
  std::vector<LogEntry> entries;
  {
    const std::lock_guard lock(mutex);
    entries.swap(fromOtherThreads);
  }
  for (const LogEntry& entry : entries) Received()(entry);
}

std::string TextOf(const std::exception_ptr& error) {
  if (!error) return "no error";
  try {
    std::rethrow_exception(error);
  } catch (const std::exception& e) {
    return e.what();
  } catch (...) {
    return "unknown error";
  }
}

}  // namespace Engine
