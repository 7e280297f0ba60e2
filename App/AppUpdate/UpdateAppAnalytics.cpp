#include "App/AppUpdate/UpdateAppAnalytics.h"

#include "App/Analytics/OutsideEvents.h"
#include "Core/Log.h"
#include "Core/LowerCase.h"
#include "Device/Device.h"
#include "Scene/AppEvents.h"
#include "Storage/Json.h"
#include "Storage/Preferences.h"
#include "Toolkit/Native/DeviceCalls.h"

namespace App::AppUpdate {
namespace {

constexpr const char* DataKey = "accepted_app_update";

std::string RunningVersion() {
  return Device::Current().facts.version + " | " + Toolkit::DeviceCalls::GetBuildNumber();
}

int RunningBuild() { return std::atoi(Toolkit::DeviceCalls::GetBuildNumber().c_str()); }

// A damaged record is as good as none.
UpdateAppAnalyticsData LoadPreviousVersionData() try {
  const std::string text = Preferences::Current().GetString(DataKey);
  return text.empty() ? UpdateAppAnalyticsData() : FromJson<UpdateAppAnalyticsData>(text);
} catch (const Failure& why) {
  Log::Warning(std::string(DataKey) + " is dropped: " + why.what());
  Preferences::Current().Delete(DataKey);
  return {};
}

}  // namespace

void UpdateAppAnalytics::UpdatePopupBeginEvent() {
  Send("update_popup_begin");
  SubscribeFocus();
}

void UpdateAppAnalytics::UpdatePopupSkipSoftEvent() {
  UnsubscribeFocus();
  Send("update_popup_skip_soft");
}

void UpdateAppAnalytics::Accept(const char* event) {
  UnsubscribeFocus();
  SaveVersionData();
  Send(event);
}

void UpdateAppAnalytics::Send(const char* event) const {
  Analytics::OutsideEvents::SendEventWithLog(event, {{"type", LowerCase(NameOf(_updateType))}});
}

void UpdateAppAnalytics::SaveVersionData() const {
  const UpdateAppAnalyticsData accepted{true, RunningVersion(), RunningBuild(),
                                        LowerCase(NameOf(_updateType))};
  Preferences::Current().SetString(DataKey, ToJson(accepted));
}

void UpdateAppAnalytics::ValidateUpdate() {
  const UpdateAppAnalyticsData accepted = LoadPreviousVersionData();
  if (!accepted.updateAccept) return;
  if (RunningBuild() > accepted.versionCode)
    Analytics::OutsideEvents::SendEventWithLog(
        "update_popup_app_updated", {{"type", LowerCase(NameOf(UpdateTypeNamed(accepted.updateType)))},
                                     {"old_version", accepted.appVersion},
                                     {"new_version", RunningVersion()}});
  Preferences::Current().Delete(DataKey);
}

void UpdateAppAnalytics::ApplicationFocusChanged(bool focused) {
  focused ? UpdatePopupBeginEvent() : UpdatePopupUserDeclineEvent();
}

void UpdateAppAnalytics::SubscribeFocus() {
  UnsubscribeFocus();
  AppEvents::Current().focusChanged.Add(*this, &UpdateAppAnalytics::ApplicationFocusChanged);
}

void UpdateAppAnalytics::UnsubscribeFocus() {
  AppEvents::Current().focusChanged.Remove(*this, &UpdateAppAnalytics::ApplicationFocusChanged);
}

}  // namespace App::AppUpdate
