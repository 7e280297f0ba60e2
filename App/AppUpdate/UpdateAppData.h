#pragma once
#include <string>
#include <vector>

#include "Assets/TemplateReference.h"
#include "Core/Run.h"

namespace App::AppUpdate {

using namespace Engine;

enum class UpdateType { None, Soft, Force };
enum class StoreType { IOS, GooglePlay, Amazon };

// "None", "Soft", "Force".
std::string NameOf(UpdateType type);
// None for any other word, whatever its case.
UpdateType UpdateTypeNamed(const std::string& name);

namespace UpdateAppExtensions {
StoreType CurrentStoreType();
std::string GetPlatformName(StoreType store);  // as the version service calls it
}  // namespace UpdateAppExtensions

struct UpdateDataLink {
  StoreType Platform = StoreType::GooglePlay;
  std::string StoreUrl;
};

struct PopupLocalizationTerms {
  std::string MainTitleForceText = "force-app-main-title-force";
  std::string MainTitleSoftText = "force-app-main-title-soft";
  std::string SecondTitleText = "force-app-second-title";
  std::string ButtonNowText = "force-app-button-now";
  std::string ButtonLaterText = "force-app-button-later";
  std::string ButtonCloseText = "force-app-button-close";
  std::string FontTerm = "font";
};

struct UpdateAppData {
  std::string URL;  // of the version service; without one nobody is asked
  int RequestTimeoutSeconds = 5;
  TemplateReference UpdatePopupTemplate{"UpdateAppPopup"};
  std::vector<UpdateDataLink> updateDataLinks{
      {StoreType::GooglePlay, "market://details?id=com.vexilom.doodlesheets"}};
  PopupLocalizationTerms Terms;

  static UpdateAppData& Current() { return OfRun<UpdateAppData>(); }
  // The app's page in the store that this build is for; empty when there is none.
  std::string GetStoreLink() const;
};

}  // namespace App::AppUpdate
