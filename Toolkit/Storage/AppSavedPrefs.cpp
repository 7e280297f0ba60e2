#include "Toolkit/Storage/AppSavedPrefs.h"

#include <sstream>

#include "Core/Log.h"
#include "Device/Device.h"
#include "Storage/Preferences.h"

namespace Toolkit::AppSavedPrefs {
namespace {

using namespace Engine;

template <class T>
void LogAccess(const char* operation, const std::string& key, const T& value) {
  std::ostringstream line;
  line << "AppSavedPrefs =[" << operation << "]= Key: " << key << " value: " << value;
  Log::Info(line.str());
}

}  // namespace

std::string GetKey(AppSection section, AppStorageKey key) {
  std::string product = Device::Current().facts.product;
  std::erase(product, ' ');
  return "VexiLom-[" + product + "]-[" + NameOf(section) + "]-[" + NameOf(key) + "]-[]";
}

std::int32_t GetInt(AppSection section, AppStorageKey key, std::int32_t defaultValue) {
  const std::string name = GetKey(section, key);
  const std::int32_t value = Preferences::Current().GetInt(name, defaultValue);
  LogAccess("GetInt", name, value);
  return value;
}

void SetInt(AppSection section, AppStorageKey key, std::int32_t value) {
  const std::string name = GetKey(section, key);
  LogAccess("SetInt", name, value);
  Preferences::Current().SetInt(name, value);
}

float GetFloat(AppSection section, AppStorageKey key, float defaultValue) {
  const std::string name = GetKey(section, key);
  const float value = Preferences::Current().GetFloat(name, defaultValue);
  LogAccess("GetFloat", name, value);
  return value;
}

void SetFloat(AppSection section, AppStorageKey key, float value) {
  const std::string name = GetKey(section, key);
  LogAccess("SetFloat", name, value);
  Preferences::Current().SetFloat(name, value);
}

std::string GetString(AppSection section, AppStorageKey key, const std::string& defaultValue) {
  const std::string name = GetKey(section, key);
  std::string value = Preferences::Current().GetString(name, defaultValue);
  LogAccess("GetString", name, value);
  return value;
}

void SetString(AppSection section, AppStorageKey key, const std::string& value) {
  const std::string name = GetKey(section, key);
  LogAccess("SetString", name, value);
  Preferences::Current().SetString(name, value);
}

void AddString(AppSection section, AppStorageKey key, const std::string& partValue,
               const std::string& defaultValue) {
  const std::string name = GetKey(section, key);
  Preferences& preferences = Preferences::Current();
  preferences.SetString(name, preferences.GetString(name, defaultValue) + partValue + ",");
}

}  // namespace Toolkit::AppSavedPrefs
