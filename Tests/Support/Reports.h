#pragma once
#include <string>

namespace Play {

// What the app shows, keeps, counted and sounded so far, as JSON.
std::string TreeReport();
std::string PreferencesReport();
std::string EventsReport();
std::string SoundsReport();

}  // namespace Play
