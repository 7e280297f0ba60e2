#pragma once

namespace App::Shell {

enum class Store { STORE_APPLE, STORE_GOOGLE_PLAY, STORE_AMAZON };

// What this build is made for.
struct Context {
  static constexpr Store TargetStore = Store::STORE_GOOGLE_PLAY;
  static constexpr const char* PlatformString = "android";
};

}  // namespace App::Shell
