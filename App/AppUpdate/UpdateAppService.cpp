#include "App/AppUpdate/UpdateAppService.h"

#include <charconv>

#include "Core/Log.h"
#include "Device/Device.h"
#include "Toolkit/Native/DeviceCalls.h"

namespace App::AppUpdate {
namespace {

int BuildFrom(const std::string& text) {
  int build = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), build);
  if (error != std::errc() || end != text.data() + text.size())
    throw Failure("\"" + text + "\" is no build number");
  return build;
}

UpdateType Compare(const UpdateAppRequestModel& known) {
  const int current = BuildFrom(Toolkit::DeviceCalls::GetBuildNumber());
  const int minimum = BuildFrom(known.minimumRequired.build), latest = BuildFrom(known.latest.build);
  if (current < minimum) return UpdateType::Force;
  return current < latest ? UpdateType::Soft : UpdateType::None;
}

}  // namespace

Task<> UpdateAppService::ValidateAppVersionAsync(CancellationToken token) {
  co_await ShowPopupAndWait(co_await GetUpdateStatus(token), token);
}

Task<UpdateType> UpdateAppService::GetUpdateStatus(CancellationToken token) {
  if (_updateAppData.url.empty()) co_return UpdateType::None;
  const std::string platform = UpdateAppExtensions::GetPlatformName(UpdateAppExtensions::CurrentStoreType());
  const auto known =
      co_await _requestService.GetAppVersionDataAsync(Device::Current().facts.appIdentifier, platform, token);
  if (!known) co_return UpdateType::None;
  UpdateType status = UpdateType::None;
  try {
    status = Compare(*known);
  } catch (const Failure& why) {
    Log::Warning(std::string("[UpdateAppService] ") + why.what());
    co_return UpdateType::None;
  }
  Log::Info("[UpdateAppService] Update status: " + NameOf(status));
  if (status == UpdateType::None) _analytics.ValidateUpdate();
  co_return status;
}

Task<> UpdateAppService::ShowPopupAndWait(UpdateType currentUpdateStatus, CancellationToken token) {
  if (currentUpdateStatus == UpdateType::None) co_return;
  co_await _popupService.ShowAsync(currentUpdateStatus, token);
  co_await _popupService.WaitForPopupHideAsync();
}

}  // namespace App::AppUpdate
