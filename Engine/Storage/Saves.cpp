#include "Storage/Saves.h"

#include <algorithm>

#include "Async/Background.h"
#include "Async/Waits.h"
#include "Core/Log.h"
#include "Core/Run.h"
#include "Storage/PendingSets.h"

namespace Engine {
namespace {
constexpr double FirstPause = 1, LongestPause = 30;  // seconds
}

Saves& Saves::Current() { return OfRun<Saves>(); }

Saves::~Saves() {
  end_.Cancel();
  for (const Set& set : refused_) {
    try {
      set->Save();
    } catch (const std::exception& error) {
      Log::Error("lost, as it can't be saved: " + std::string(error.what()));
    }
  }
  PendingSets::Clear();
}

Task<> Saves::Save(FileSet files) {
  const Set set = std::make_shared<const FileSet>(std::move(files));
  PendingSets::Add(set);
  if (co_await TryToSave(set))
    KeepTrying(set).Forget();
  else if (refused_.empty())
    isTold_ = false;
}

Task<std::exception_ptr> Saves::TryToSave(Set set) {
  try {
    co_await RunInBackground([set] { set->Save(); });
  } catch (const Cancelled&) {
    throw;  // the run is ending, but its workers still finish their saves
  } catch (const std::exception& error) {
    Log::Warning("not saved yet: " + std::string(error.what()));
    co_return lastFailure_ = std::current_exception();
  }
  PendingSets::Remove(set);
  co_return nullptr;
}

Task<> Saves::KeepTrying(Set set) {
  refused_.push_back(set);
  for (double pause = FirstPause; IsRefused(set); pause = std::min(2 * pause, LongestPause)) {
    co_await UnscaledDelay(pause, end_.Token());
    co_await TryRefused(set);
  }
}

bool Saves::IsRefused(const Set& set) const { return std::ranges::find(refused_, set) != refused_.end(); }

Task<> Saves::TryRefused(Set set) {
  if (!IsRefused(set)) co_return;
  const std::exception_ptr failure = co_await TryToSave(set);
  if (!failure)
    std::erase(refused_, set);
  else if (!isTellingLater_ && !std::exchange(isTold_, true))
    failed(failure);
}

Task<> Saves::TryAgain() {
  std::vector<Task<>> all;
  for (const Set& set : refused_) all.push_back(TryRefused(set));
  return WhenAll(std::move(all));
}

bool Saves::IsDiskFull(const std::exception_ptr& refusal) try {
  std::rethrow_exception(refusal);
} catch (const StorageFull&) {
  return true;
} catch (...) {
  return false;
}

void Saves::TellNow() {
  isTellingLater_ = false;
  TryAgain().Forget();
}

}  // namespace Engine
