#pragma once
#include <string>

namespace Play {

// As JSON: what is on the screen, the preferences, and the statistics events and sounds of the run so far.
std::string TreeReport();
std::string PreferencesReport();
std::string EventsReport();
std::string SoundsReport();

}  // namespace Play
