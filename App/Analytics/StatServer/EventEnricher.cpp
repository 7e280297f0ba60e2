#include "App/Analytics/StatServer/EventEnricher.h"

#include "Device/Device.h"

namespace App::Analytics::StatServer {

Engine::Task<> EventEnricher::EnrichEventAsync(AnalyticsEvent& event, Engine::CancellationToken token) {
  event.bundleId = Engine::Device::Current().facts.appIdentifier;
  event.platform = DeviceInfoProvider::GetPlatform();
  event.device = DeviceInfoProvider::GetDeviceType();
  event.timestamp = DeviceInfoProvider::GetUnixTimestamp();
  if (!_deviceInfoProvider.HasVendorId()) co_await _appSetIdManager.Initialized();
  token.ThrowIfCancelled();
  event.vendorId = _deviceInfoProvider.GetVendorId();
}

}  // namespace App::Analytics::StatServer
