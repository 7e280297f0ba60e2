#pragma once
#include <optional>
#include <string>

// The form in which single values were saved ever since: Base64 text of a binary record that names its type.
namespace Workshop::SavedRecord {

std::string Write(bool value);
std::string Write(float value);

// None for anything but such a record of that type.
void Read(const std::string& text, std::optional<bool>& value);
void Read(const std::string& text, std::optional<float>& value);

}  // namespace Workshop::SavedRecord
