#include "Toolkit/Singletons/TypeName.h"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>

namespace Toolkit {

std::string SimpleNameOf(const std::type_info& type) {
  int status = 0;
  const std::unique_ptr<char, void (*)(void*)> full(
      abi::__cxa_demangle(type.name(), nullptr, nullptr, &status), std::free);
  const std::string name = full ? full.get() : type.name();
  const std::size_t arguments = name.find('<');
  const std::size_t colon = name.rfind(':', arguments);
  return colon == std::string::npos ? name : name.substr(colon + 1);
}

}  // namespace Toolkit
