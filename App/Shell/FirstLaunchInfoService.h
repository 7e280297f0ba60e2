#pragma once

namespace App::Shell {

// Whether the app has ever got as far as showing its menu.
class FirstLaunchInfoService {
 public:
  bool CurrentSessionIsFirstLaunch() const;
  void SaveFirstLaunch();
};

}  // namespace App::Shell
