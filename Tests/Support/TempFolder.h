#pragma once
#include <unistd.h>

#include <chrono>
#include <filesystem>
#include <string>
#include <thread>

// A fresh folder that goes with its owner.
class TempFolder {
 public:
  TempFolder() {
    std::string name = (std::filesystem::temp_directory_path() / "doodle-test-XXXXXX").string();
    path_ = mkdtemp(name.data());
  }
  // Workers of a run that is about to end may still be writing into it.
  ~TempFolder() {
    std::error_code error;
    for (int tries = 0; tries < 100 && std::filesystem::exists(path_, error); ++tries) {
      std::filesystem::remove_all(path_, error);
      if (error) std::this_thread::sleep_for(std::chrono::milliseconds(10));
    }
  }
  TempFolder(const TempFolder&) = delete;

  const std::filesystem::path& Path() const { return path_; }
  std::filesystem::path operator/(const std::string& name) const { return path_ / name; }

 private:
  std::filesystem::path path_;
};
