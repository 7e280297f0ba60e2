#pragma once
#include <string>
#include <typeinfo>

namespace Toolkit {

// A class's name without its namespaces.
std::string SimpleNameOf(const std::type_info& type);

}  // namespace Toolkit
