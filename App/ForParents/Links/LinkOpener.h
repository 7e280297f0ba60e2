#pragma once
#include <vector>

#include "App/ForParents/ForParentsSettings.h"
#include "Input/Handlers.h"
#include "UI/UI.h"

namespace App::ForParents {

// Opens pages outside of the app, at most one a second: the maker's own by a short name ("privacy", "terms",
// "vexilom", "contact_us", "rate_us"), others by an address that was registered before. Only web, mail and
// store addresses.
class LinkOpener : public Component {
 public:
  void OnButtonClick(const std::string& linkId) { OpenUrl(linkId); }
  void OpenUrl(const std::string& linkId);
  bool HasAddress(const std::string& linkId) const;

  void AddLink(const std::string& link);

 private:
  std::string AddressOf(const std::string& linkId) const;
  std::string OnWebsite(const std::string& page) const;
  std::string ContactUsUrl() const;
  static std::string RateUsUrl();
  static void ShowNoInternetAlert();
  void GoToUrl(const std::string& url);

  Needs<ForParentsSettings> _settings{*this};
  std::vector<std::string> _links;
  double _closedUntil = 0;
};

// The same for the links within a text, which are paler while they are pressed.
class LinkOpenerTxt : public LinkOpener,
                      public IPointerDownHandler,
                      public IPointerUpHandler,
                      public IPointerExitHandler,
                      public IPointerClickHandler {
 public:
  std::string alphaTag = "<alpha=#BB>";

  void OnPointerDown(PointerEvent& event) override;
  void OnPointerUp(PointerEvent&) override { ResetPressedLinks(); }
  void OnPointerExit(PointerEvent&) override { ResetPressedLinks(); }
  void OnPointerClick(PointerEvent& event) override;

 private:
  const TextLink* GetLinkInfo(const PointerEvent& event) const;
  void ResetPressedLinks();
};

// Lets the web links of a text be tapped.
void AddExistingLinks(UI::Label& label);
std::vector<std::string> ExtractUrls(const std::string& text);

}  // namespace App::ForParents
